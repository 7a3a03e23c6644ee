import type { MapPlace, Position } from '@/platform/vendors'

/** The drawn map's side, in its own units. */
export const SIDE = 1200
/** Degrees a unit. */
const LATITUDE = 0.00004
const LONGITUDE = 0.000047

export interface Spot extends Omit<MapPlace, 'location'> {
  x: number
  y: number
}

const spot = (x: number, y: number, name: string, address: string): Spot => ({
  x,
  y,
  name,
  address,
  province: '上海市',
  city: '上海市',
  district: '松江区',
})

export const spots = [
  spot(600, 600, '松江塑料机械产业园', '文翔路3688号'),
  spot(660, 470, '松江新城地铁站', '新松江路9号线'),
  spot(430, 560, '海科塑机华东展示中心', '文翔路3300弄18号'),
  spot(820, 640, '联塑模具城', '荣乐东路1650号'),
  spot(520, 780, '中山原料市场', '中山中路820号'),
  spot(300, 380, '大学城会展中心', '文汇路1000号'),
  spot(930, 410, '茸平公交站', '茸平路'),
  spot(760, 880, '方塔物流园', '方塔南路266号'),
  spot(210, 720, '仓城工业区3号门', '玉树路1569号'),
  spot(1010, 790, '车墩注塑创业园', '北松公路5500号'),
  spot(380, 960, '永丰精密机械厂', '松汇西路1888号'),
  spot(980, 200, '洞泾新材料中心', '长兴路700号'),
]

/** What the service reports of a spot. The map lies around the phone's own position. */
export function placeAt({ x, y, ...place }: Spot, middle: Position): MapPlace {
  const latitude = middle.latitude - (y - SIDE / 2) * LATITUDE
  const longitude = middle.longitude + (x - SIDE / 2) * LONGITUDE
  return { ...place, location: `${latitude.toFixed(6)},${longitude.toFixed(6)}` }
}

/** The spots that a word names, or all of them, the nearest to a point first. */
export function search(word: string, near: { x: number; y: number }) {
  const distance = ({ x, y }: Spot) => Math.hypot(x - near.x, y - near.y)
  return spots
    .filter(({ name, address }) => (name + address).includes(word.trim()))
    .sort((one, other) => distance(one) - distance(other))
}
