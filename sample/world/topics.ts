/*
 * Numbers the community's topics and categories once, when the module loads, and looks topics up
 * by number or by name.
 */
import type { Topic, TopicCategory } from '../../src/api/records/post'
import { categoryPicture } from '../pictures'

/** The community's topics by category. */
const TOPICS: Record<string, string[]> = {
  工艺交流: ['注塑调机', '缩水与飞边', '换色不浪费', '挤出稳定', '吹塑壁厚'],
  设备经验: ['节能改造', '机械手上岗', '螺杆料筒', '维修笔记'],
  原料行情: ['通用料早市', '改性料配方', '色母配色', '再生料怎么选'],
  模具: ['试模现场', '热流道', '模具保养'],
  展会现场: ['行业展会专题', '逛展看新机', '展位设计'],
  工厂日常: ['车间6S', '夜班食堂', '发货日记', '师傅带徒弟'],
  // Without topics it has no place in the square.
  招聘求职: [],
}

const FIRST_CATEGORY = 60
const FIRST_TOPIC = 600

/**
 * Runs on across the categories: the first five topics get 601 to 605 and the next category starts
 * at 606. A topic put in between shifts all numbers and pictures after it.
 */
let last = FIRST_TOPIC
export const topicCategories = Object.entries(TOPICS).map(
  ([cate_name, names], place): Omit<TopicCategory, 'children'> & { children: Omit<Topic, 'count_use'>[] } => ({
    store_category_id: FIRST_CATEGORY + place,
    cate_name,
    children: names.map((topic_name) => ({
      topic_id: ++last,
      topic_name,
      pic: categoryPicture(last - FIRST_TOPIC),
    })),
  }),
)

const all = topicCategories.flatMap(({ children }) => children)
export const topicOf = (id: number) => all.find(({ topic_id }) => topic_id === id)
/**
 * Throws for a name that isn't in the table, whereas topicOf gives undefined for an unknown
 * number.
 */
export const topicCalled = (name: string) => all.find(({ topic_name }) => topic_name === name)!.topic_id
