import { inGroups } from '@/utils/lists'

/** Names of the pictures in /static/look.svg, row by row. A message carries the name. */
const EMOJIS =
  '微笑 大笑 笑哭 偷笑 眨眼 喜欢 飞吻 得意 调皮 害羞 惊讶 思考 无语 流汗 难过 大哭 生气 头晕 睡觉 口罩 抱拳 ' +
  '点赞 加油 爱心 心碎 玫瑰 红包 礼物 干杯 咖啡 太阳 月亮 闪电 火 庆祝 收到 不行 钱 齿轮 发货 工厂 包裹'
const emojis = EMOJIS.split(' ')

const COLUMNS = 7
const ROWS = emojis.length / COLUMNS
const A_PAGE = 21

export const emojiPages = inGroups(emojis, A_PAGE)

/** Where the emoji stands in the picture; undefined when there is none of that name. */
export function emojiPlace(name: string) {
  const place = emojis.indexOf(name)
  if (place < 0) return undefined
  const share = (part: number, whole: number) => `${(part * 100) / (whole - 1)}%`
  return `${share(place % COLUMNS, COLUMNS)} ${share(Math.floor(place / COLUMNS), ROWS)}`
}
