import type { FairRow } from '../../src/api/records/post'
import { articlePicture, fairPicture } from '../pictures'
import { CONFERENCE, FAIR } from './fairs'
import { dateText, DAY, HOUR, midnight, timeText } from './time'

export interface FairEvent extends FairRow {
  label: string
  /** In ms. */
  start: number
  end: number
}

interface Planned {
  name: string
  /** In how many days it begins, and how many it takes. */
  days: number
  length?: number
  place: string
  label?: string
  subsidy?: number
  seen: number
  hot?: true
  site?: string
}

const ABROAD = '国外'

/** By product. The first two are those that sell tickets and stands here. */
const EVENTS: Record<number, Planned> = {
  [FAIR.product_id]: {
    name: '华东国际塑料工业展',
    days: 12,
    place: '上海松江会展中心',
    subsidy: 30,
    seen: 26400,
    hot: true,
  },
  22603: {
    name: '再生塑料与循环包装论坛',
    days: 13,
    length: 1,
    place: '上海松江会展中心',
    label: CONFERENCE,
    seen: 3150,
  },
  22611: { name: '余姚塑料原料与改性技术展', days: 34, place: '浙江余姚 塑博中心', subsidy: 20, seen: 9820, hot: true },
  22612: {
    name: '华南橡塑机械与自动化展',
    days: 58,
    length: 4,
    place: '广东东莞 厚街展馆',
    subsidy: 25,
    seen: 18730,
    hot: true,
  },
  22613: { name: '中原农膜与包装制品订货会', days: 66, place: '河南郑州 国贸馆', seen: 4260 },
  22614: { name: '黄岩模具节暨注塑成型周', days: 95, place: '浙江台州 黄岩展馆', subsidy: 50, seen: 7740 },
  22615: { name: '西部塑料管道与型材展', days: 127, place: '四川成都 青白江展馆', seen: 3380 },
  22616: {
    name: '胡志明市塑料与包装机械展',
    days: 45,
    length: 4,
    place: '国外 越南胡志明市',
    subsidy: 60,
    seen: 6120,
    hot: true,
  },
  22617: {
    name: '米兰塑料加工技术周',
    days: 110,
    length: 4,
    place: '国外 意大利米兰',
    seen: 8890,
    site: 'https://example.com/milano',
  },
  22618: { name: '曼谷橡塑采购对接会', days: 160, place: '国外 泰国曼谷', subsidy: 40, seen: 2710 },
  22619: {
    name: '注塑工艺负责人闭门会',
    days: 27,
    length: 1,
    place: '江苏苏州 独墅湖会议中心',
    label: CONFERENCE,
    seen: 1890,
    hot: true,
  },
  22620: {
    name: '医用塑料合规与洁净生产研讨会',
    days: 51,
    length: 2,
    place: '北京 丰台会议中心',
    label: CONFERENCE,
    seen: 2240,
  },
  22621: { name: '宁波注塑装备秋季展', days: -21, place: '浙江宁波 北仑展馆', subsidy: 20, seen: 15100 },
  22622: { name: '青岛家电塑料配套展', days: -56, place: '山东青岛 城阳展馆', seen: 8450 },
  22623: { name: '雅加达塑料机械展', days: -74, length: 4, place: '国外 印度尼西亚雅加达', seen: 5530 },
  22624: {
    name: '改性塑料产业链年会',
    days: -40,
    length: 2,
    place: '江苏常州 武进会议中心',
    label: CONFERENCE,
    seen: 4020,
  },
  22625: { name: '重庆汽车内外饰材料展', days: -102, place: '重庆 两江展馆', seen: 6970 },
  22626: { name: '华南注塑自动化春季展', days: -236, place: '广东东莞 厚街展馆', seen: 16420 },
  22627: { name: '沧州包装瓶盖展', days: -402, place: '河北沧州 会展中心', seen: 5210 },
  22628: { name: '长三角改性塑料展', days: -455, place: '江苏南京 江宁展馆', seen: 11300 },
  22629: { name: '西北农膜节水展', days: -610, place: '陕西西安 曲江展馆', seen: 3890 },
  22630: { name: '闽南鞋材与发泡展', days: -838, place: '福建泉州 晋江展馆', seen: 7460 },
}

export const createFairCalendar = (now: number) =>
  Object.entries(EVENTS)
    .map(([number, planned], place): FairEvent => {
      const { name, days, length = 3, label = FAIR.label, subsidy = 0, seen, hot, site } = planned
      const start = midnight(now) + days * DAY + 9 * HOUR
      const end = start + (length - 1) * DAY + 8 * HOUR
      // Exhibitors can join until two weeks before, or until the day itself where stands are sold here; guests of a
      // conference buy their tickets until its end.
      const lead = Number(number) === FAIR.product_id ? 0 : 14 * DAY
      const salesEnd = label === CONFERENCE ? end : start - lead
      return {
        product_id: Number(number),
        label,
        start,
        end,
        image: label === CONFERENCE ? articlePicture(6 + place * 10 - 1) : fairPicture(place + 1),
        store_name: name,
        sales: seen,
        is_rezhan: hot,
        is_out_url: site ? 1 : 0,
        out_url: site,
        product: {
          kz_time: dateText(start).slice(0, 7),
          butie_rate: subsidy,
          send_region: planned.place,
          zh_data: {
            kz_start_time: timeText(start),
            kz_end_time: timeText(end),
            xg_start_time: timeText(start - 180 * DAY),
            xg_end_time: timeText(salesEnd),
            bm_start_time: timeText(start - 90 * DAY),
            bm_end_time: timeText(end),
          },
        },
      }
    })
    .sort((a, b) => a.start - b.start)

export const isConference = ({ label }: FairEvent) => label === CONFERENCE
export const isAbroad = ({ product }: FairRow) => product.send_region.startsWith(ABROAD)
