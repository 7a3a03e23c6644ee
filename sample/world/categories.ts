import type { ProductCategory } from '../../src/api/records/product'
import { categoryPicture } from '../pictures'

/** The trade as the mall sorts it. Ids follow from the places: 3 is the third, 302 its second, 30201 that one's first. */
const TREE: Record<string, Record<string, string>> = {
  注塑机: {
    卧式注塑机: '伺服节能注塑机 高速薄壁注塑机 大型二板注塑机 全电动注塑机',
    立式注塑机: '圆盘立式注塑机 滑板立式注塑机 双色立式注塑机',
    专用注塑机: 'PET瓶坯注塑机 电木注塑机 硅胶注塑机 管件注塑机',
  },
  挤出机: {
    单螺杆挤出机: '管材挤出机 薄膜挤出机 实验挤出机',
    双螺杆挤出机: '同向平行双螺杆 锥形双螺杆 水下切粒机组',
    挤出生产线: '管材生产线 板材生产线 型材生产线',
  },
  吹塑设备: {
    吹瓶机: '全自动吹瓶机 半自动吹瓶机',
    中空成型机: '单工位中空机 双工位中空机 大型储料缸中空机',
    吹膜机: '单层吹膜机 三层共挤吹膜机',
  },
  辅机周边: {
    干燥除湿: '料斗干燥机 除湿干燥机 箱型干燥机',
    供料混料: '真空吸料机 立式混色机 色母机',
    温控冷却: '模温机 冷水机 冷却塔',
    自动化: '机械手 输送带 取件夹具',
  },
  模具: {
    注塑模具: '日用品模具 汽车件模具 包装模具 医疗模具',
    模架模料: '标准模架 模具钢',
    模具配件: '热流道 顶针司筒 模具水路件',
  },
  塑料原料: {
    通用塑料: 'PP聚丙烯 PE聚乙烯 PVC聚氯乙烯 PS聚苯乙烯',
    工程塑料: 'ABS PC聚碳酸酯 PA尼龙 POM聚甲醛',
    改性塑料: '阻燃料 增强料 再生料',
    板棒型材: '尼龙棒 工程塑料板 亚克力板',
  },
  色母助剂: {
    色母粒: '黑色母 白色母 彩色母',
    助剂: '抗氧剂 阻燃剂 增韧剂 脱模剂',
  },
  配件: {
    塑化部件: '螺杆料筒 射嘴 止逆环',
    加热温控: '加热圈 热电偶 温控表',
    液压元件: '液压阀 齿轮泵 油缸密封',
    电气元件: '伺服电机 驱动器 轴承',
  },
  薄膜包装: {
    薄膜: '缠绕膜 热收缩膜 CPP流延膜',
    包装容器: '塑料瓶 瓶盖 周转箱',
    管材管件: 'PE给水管 PPR管 PVC线管',
  },
  回收设备: {
    粉碎机: '强力粉碎机 机边粉碎机 薄膜粉碎机',
    造粒机: '再生造粒机 团粒机',
    清洗线: '瓶片清洗线 薄膜清洗线',
  },
  展会服务: {
    门票: '观众门票 论坛会议 会刊广告',
    展位: '标准展位 光地展位',
  },
}

/** The icons; a category without one has that of the category above it. */
const ICONS: Record<string, number> = {
  注塑机: 1,
  挤出机: 2,
  吹塑设备: 3,
  辅机周边: 4,
  自动化: 5,
  模具: 6,
  模具配件: 7,
  塑料原料: 9,
  工程塑料: 10,
  改性塑料: 10,
  板棒型材: 14,
  色母助剂: 11,
  配件: 8,
  加热温控: 17,
  电气元件: 18,
  薄膜包装: 12,
  包装容器: 15,
  管材管件: 13,
  回收设备: 19,
  展会服务: 20,
}

/** What lies in a category, by the category's level. */
const inside: ((name: string, top: string) => string[])[] = [
  () => Object.keys(TREE),
  (top) => Object.keys(TREE[top]!),
  (middle, top) => TREE[top]![middle]!.split(' '),
  () => [],
]

const grow = (parent: number, name: string, level: number, above = 0, top = ''): ProductCategory[] =>
  inside[level]!(name, top).map((name, place) => {
    const id = parent * 100 + place + 1
    const icon = ICONS[name] ?? above
    return {
      store_category_id: id,
      cate_name: name,
      level: level + 1,
      pic: categoryPicture(icon),
      children: grow(id, name, level + 1, icon, top || name),
    }
  })

export const categories = grow(0, '', 0)

const withInner = (category: ProductCategory): ProductCategory[] => [category, ...category.children.flatMap(withInner)]
export const allCategories = categories.flatMap(withInner)

const HOT =
  '卧式注塑机 单螺杆挤出机 吹瓶机 干燥除湿 自动化 注塑模具 模具配件 塑化部件 通用塑料 工程塑料 ' +
  '色母粒 薄膜 管材管件 板棒型材 包装容器 加热温控 电气元件 粉碎机'
/** What the mall recommends. */
export const hotCategories = HOT.split(' ').map((name) => allCategories.find(({ cate_name }) => cate_name === name)!)

/** Whether a category is the wanted one or lies in it. */
export const liesIn = (category: number, wanted: number): boolean =>
  category === wanted || (category > wanted && liesIn(Math.floor(category / 100), wanted))

/** The top category in which a category lies. */
export const topOf = (category: number): number => (category < 100 ? category : topOf(Math.floor(category / 100)))
