/*
 * Builds the map of topic pages, looked up by number. Shared fields are spread into an entry first
 * and its own fields follow, so an entry can replace a shared one. The running topics are written
 * out in full, while the finished ones come from one helper. The ids in link_list are keys of this
 * same map.
 */
import type { TopicActivity } from '../../src/api/records/post'
import { bannerPicture, fairPicture, postPicture, sampleVideo } from '../pictures'
import { FAIR } from './fairs'
import { topicCalled } from './topics'

interface Activity extends TopicActivity {
  browse: number
  /** Over; it is listed among the past ones. */
  isPast?: boolean
}

/**
 * Looked up once, while the module loads. Topic 1065 sets its own activity_id after the spread and
 * so departs from it.
 */
const topic = topicCalled('行业展会专题')
const plan = { activity_id: topic, activity_image: fairPicture(5), huodong_url: '/pagepublic/titbits/titbitList/index' }
const button = { button_desc: '立即预订展位', button_url: `/pagepublic/exhibition/plan/index?id=${FAIR.product_id}` }

/**
 * Returns a pair of key and value, ready for the Map constructor. The number is the key and also
 * picks both pictures: past(1049, ...) asks for bannerPicture(1049, ...) and fairPicture(1049).
 */
const past = (number: number, title_o: string, sub: string, browse: number): [number, Activity] => [
  number,
  {
    ...plan,
    ...button,
    title_o,
    images: [bannerPicture(number, title_o, sub), fairPicture(number)],
    video_link: '',
    first_video_link: '',
    link_list: [],
    browse,
    isPast: true,
  },
]

/** Topics with a page of their own, by number. */
export const activities = new Map<number, Activity>([
  [
    1064,
    {
      ...plan,
      ...button,
      title_o: '塑料工业展专题',
      images: [fairPicture(1), fairPicture(3), postPicture(7)],
      video_link: sampleVideo,
      first_video_link: fairPicture(2),
      link_list: [
        { id: 1065, image: bannerPicture(7, '机械手上岗季', '看谁一夜装两万件') },
        { id: 1049, image: bannerPicture(3, '宁波注塑装备秋季展', '现场回顾') },
      ],
      browse: 2_328_000,
    },
  ],
  [
    1065,
    {
      ...plan,
      ...button,
      activity_id: topicCalled('机械手上岗'),
      title_o: '机械手上岗季',
      images: [bannerPicture(7, '机械手上岗季', '看谁一夜装两万件'), postPicture(5)],
      video_link: '',
      first_video_link: '',
      link_list: [{ id: 1064, image: bannerPicture(3, '华东国际塑料工业展', '三馆联动') }],
      browse: 46_200,
    },
  ],
  past(1049, '宁波注塑装备秋季展', '六百台整机同场开动', 128_400),
  past(1048, '青岛家电塑料配套展', '采购经理面对面', 84_600),
  past(1047, '重庆汽车内外饰材料展', '新材料 新工艺', 69_700),
  past(1046, '余姚原料节', '一站看遍三百家料行', 57_300),
  past(1045, '黄岩模具周', '百副模具现场试模', 48_900),
  past(1044, '东莞自动化体验日', '把机械手开回家', 39_100),
  past(1043, '郑州农膜订货会', '备耕季 好膜先订', 21_500),
  past(1042, '沧州瓶盖大会', '两克重的学问', 18_200),
  past(1041, '再生料样品交换日', '一袋换一袋', 15_750),
  past(1040, '注塑调机擂台赛', '十台机器 同一副模', 12_345),
  past(1039, '挤出技术开放周', '带料来 带参数走', 9960),
  past(1038, '塑料人年夜饭', '车间里的团圆', 999),
])
