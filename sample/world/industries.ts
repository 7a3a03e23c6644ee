import type { Industry } from '../../src/api/records/content'
import { categoryPicture } from '../pictures'

/** The industries with their branches, each behind the number of its icon. */
const INDUSTRIES: Record<string, string> = {
  塑料机械: '1注塑机 2挤出机 3吹塑机 12吹膜机 12流延机 14压延机 16热成型机',
  辅助设备: '4干燥机 4供料系统 5机械手 17冷水机 17模温机 4混料机 18检测仪器',
  模具: '6注塑模具 3吹塑模具 13挤出模头 7热流道 6模架模料 8模具加工',
  塑料原料: '9通用塑料 10工程塑料 10改性塑料 19再生塑料 19生物降解料 9弹性体',
  色母助剂: '11色母粒 11阻燃剂 11增韧剂 11抗氧剂 11脱模剂 9填充料',
  塑料制品: '15包装制品 16日用制品 18汽车配件 17家电外壳 15医疗制品 13管材管件 12薄膜袋类',
  回收再生: '19粉碎设备 2造粒设备 19清洗分选 9再生颗粒',
  配件耗材: '8螺杆料筒 18液压元件 17电气元件 17加热元件 18轴承密封',
}

/** What users can follow. A branch's number says its industry: 203 is the third of the second. */
export const industries = Object.entries(INDUSTRIES).map(([label, branches], place): Industry => ({
  label,
  children: [...branches.matchAll(/(\d+)(\S+)/g)].map(([, icon, label], index) => ({
    label: label!,
    value: (place + 1) * 100 + index + 1,
    image: categoryPicture(Number(icon)),
  })),
}))
