import type { Merchant } from '../../src/api/records/company'
import type { Outline } from '../../src/api/records/exhibition'
import { logoPicture } from '../pictures'
import { dice } from '../pictures/svg'
import { two } from './time'

/** Who stands at the fair from the start. */
export interface FairCompany {
  czs_id: number
  name: string
  logo: string
  phone: string
  category: string
  /** Its store here, 0 without one. */
  mer_id: number
}

/** A part of an open-ground booth. */
export interface Lot {
  value: string
  company?: FairCompany
}

export interface Stand {
  /** "N1-D07" */
  id: string
  outline: Exclude<Outline, { type: 'circle' }>
  /** Square metres; of one lot for open ground. */
  volume: number
  type: '标展' | '特展' | '光地'
  /** How many sides are open, empty for one. */
  opening: '' | '双开口' | '三开口' | '四开口'
  isSubsidised: boolean
  company?: FairCompany
  /** The plan shows its exhibitor's name. */
  isNamed: boolean
  lots: Lot[]
}

export interface FairHall {
  no: number
  /** "N1" */
  code: string
  title: string
  /** Its parts from top to bottom, which have plans of their own. */
  zones: { no: number; title: string; top: number; bottom: number }[]
  stands: Stand[]
}

/** The least rectangle around a stand, in px. */
export function boxOf({ outline }: Stand) {
  if (outline.type === 'rect') return outline
  const [xs, ys] = [outline.points.map(({ x }) => x), outline.points.map(({ y }) => y)]
  const [x, y] = [Math.min(...xs), Math.min(...ys)]
  return { x, y, w: Math.max(...xs) - x, h: Math.max(...ys) - y }
}

/** Of every hall's plan, in px; 12 of them are a metre. */
export const HALL = { width: 1320, height: 2280, metre: 12 }
/** A standard booth is three metres wide and deep. */
const CELL = 36
const LEFT = 84
const AISLE = 36

const HALLS = [
  {
    code: 'N1',
    title: 'N1 注塑馆',
    categories: ['注塑机械', '挤出机械', '吹塑机械', '模具制造'],
    trades: ['塑机', '模塑', '精密机械', '自动化设备'],
    zones: [],
  },
  {
    code: 'N2',
    title: 'N2 原料馆',
    categories: ['塑料原料', '色母助剂', '回收再生'],
    trades: ['塑化', '新材料', '色母', '高分子材料'],
    zones: ['品牌原料区', '改性色母区'],
  },
  {
    code: 'N3',
    title: 'N3 包装馆',
    categories: ['包装制品', '配件耗材', '辅机设备'],
    trades: ['包装制品', '塑业', '机电设备', '辅机'],
    zones: [],
  },
]
/** The parts of a hall meet in the aisle behind the stage; the plan of the lower one begins with room for its title. */
const PARTS = [
  { top: 0, bottom: 888 },
  { top: 788, bottom: HALL.height },
]

const CITIES =
  '上海 苏州 宁波 台州 东莞 佛山 温州 无锡 常州 杭州 青岛 厦门 余姚 昆山 中山 嘉兴 合肥 汕头 天津 金华'.split(' ')
const SIGNS = [...'华锐恒科鑫博远嘉宏瑞新安泰盛佳力美达精诚']

/** Makes up exhibitors, each with another name. */
function createNames(seed: number, first: number) {
  const random = dice(seed)
  const one = <Entry>(list: Entry[]) => list[Math.floor(random() * list.length)]!
  const used = new Set<string>()
  return (trades: string[], category: string): FairCompany => {
    let sign = ''
    let name = ''
    do {
      sign = one(SIGNS) + one(SIGNS)
      name = `${one(CITIES)}${sign}${one(trades)}有限公司`
    } while (sign[0] === sign[1] || used.has(name))
    used.add(name)
    const czs_id = first + used.size
    const phone = `1370${String(czs_id * 7919)
      .padStart(7, '0')
      .slice(-7)}`
    return { czs_id, name, logo: logoPicture(czs_id, sign), phone, category, mer_id: 0 }
  }
}

const rect = (x: number, y: number, columns: number, rows: number): Stand['outline'] => ({
  type: 'rect',
  x,
  y,
  w: columns * CELL,
  h: rows * CELL,
})

/** The fair's halls. They are the same each time; what is sold later follows from the orders. */
export function createHalls(merchants: Merchant[]): FairHall[] {
  return HALLS.map(({ code, title, categories, trades, zones }, place) => {
    const random = dice(place + 5)
    const invent = createNames(place + 11, (place + 1) * 1000)
    const stranger = () => invent(trades, categories[Math.floor(random() * categories.length)]!)
    const stands: Stand[] = []
    const add = (number: string, outline: Stand['outline'], stand: Partial<Stand> & Pick<Stand, 'volume' | 'type'>) =>
      stands.push({
        id: `${code}-${number}`,
        outline,
        opening: '',
        isSubsidised: false,
        isNamed: stand.type === '特展' && stand.company !== undefined,
        lots: [],
        ...stand,
      })

    // Three rows of islands: stores of this app, then open ground in lots.
    const known = merchants.filter(({ category_name }) => categories.includes(category_name)).slice(0, 12)
    for (let island = 0; island < 12; island++) {
      const x = LEFT + (island % 4) * 304
      const y = 180 + Math.floor(island / 4) * 156
      const outline = { type: 'rect', x, y, w: 240, h: 108 } as const
      const store = known[island]
      if (store) {
        const { mer_id, mer_name: name, mer_avatar: logo, service_phone: phone, category_name: category } = store
        const company = { czs_id: mer_id, name, logo, phone, category, mer_id }
        add(`A${two(island + 1)}`, outline, { volume: 180, type: '特展', opening: '四开口', company })
      } else {
        const lots = ['A', 'B', 'C', 'D'].map((letter): Lot => ({
          value: `${letter} 地块`,
          company: random() < 0.4 ? stranger() : undefined,
        }))
        add(`A${two(island + 1)}`, outline, { volume: 45, type: '光地', lots })
      }
    }

    // Around the stage, with a corner cut off towards it.
    for (const [number, left, top] of [
      ['B01', true, true],
      ['B02', false, true],
      ['B03', true, false],
      ['B04', false, false],
    ] as const) {
      const across = (x: number) => (left ? x : HALL.width - x)
      const down = (y: number) => (top ? y : 1512 - y)
      const corners = [
        [288, 648],
        [528, 648],
        [528, 690],
        [480, 738],
        [288, 738],
      ]
      const points = corners.map(([x, y]) => ({ x: across(x!), y: down(y!) }))
      const company = random() < 0.5 ? stranger() : undefined
      add(number, { type: 'polygon', points }, { volume: 117, type: '特展', opening: '三开口', company })
    }

    // Twelve islands of two rows, back to back, in three blocks of ten booths.
    for (let island = 0; island < 12; island++) {
      const letters = [...'CDEFGHIJKLMNOPQRSTUVWXYZ'].slice(island * 2, island * 2 + 2)
      const y = 912 + island * 108
      for (let block = 0; block < 3; block++) {
        for (let column = 0; column < 10;) {
          const dealt = random()
          const columns = column < 9 && dealt < 0.22 ? 2 : 1
          const isSpecial = columns === 2 && dealt < 0.1
          const isEnd = column === 0 || column + columns === 10
          const x = LEFT + block * (CELL * 10 + AISLE) + column * CELL
          const number = two(block * 10 + column + 1)
          for (const [row, letter] of letters.slice(0, isSpecial ? 1 : 2).entries()) {
            const opening = isSpecial ? (isEnd ? '三开口' : '双开口') : isEnd ? '双开口' : ''
            add(letter + number, rect(x, y + row * CELL, columns, isSpecial ? 2 : 1), {
              volume: columns * (isSpecial ? 2 : 1) * 9,
              type: isSpecial ? '特展' : '标展',
              opening,
              isSubsidised: !opening && random() < 0.2,
              company: random() < 0.56 ? stranger() : undefined,
            })
          }
          column += columns
        }
      }
    }

    const no = place + 1
    return {
      no,
      code,
      title,
      zones: zones.map((title, part) => ({ no: no * 10 + part + 1, title, ...PARTS[part]! })),
      stands,
    }
  })
}
