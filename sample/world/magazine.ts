import type { MagazineRow } from '../../src/api/records/post'
import { coverPicture } from '../pictures'

/** What the issues are about, the latest first; then they begin again. */
const THEMES = [
  ['薄壁成型：快一秒值多少钱', '二十家工厂的周期对照', '保压曲线怎么读'],
  ['夜班机械手', '夹具改了三版的故事', '编程培训教室探访'],
  ['再生料进车企', '从回收桶到保险杠', '追溯码怎么贴'],
  ['伺服改造算账', '七个月回本的四台老机', '错峰用电新办法'],
  ['模具医生', '十二种拉伤的对策', '热流道漏胶前的信号'],
  ['瓶盖里的力学', '防盗环九个断点', '百腔模试产记'],
  ['配色室的一天', '最难配的是白', '一万两千张色板'],
  ['挤出稳定术', '水波纹追凶三天', '真空箱密封条'],
]
const ISSUES = 26
const FIRST = 900

/** An issue with its month, such as "2026-03". */
export interface KeptIssue extends Omit<MagazineRow, 'is_dy'> {
  date: string
}

/** One a month, the latest first. */
export const createIssues = (now: number) =>
  Array.from({ length: ISSUES }, (_, place): KeptIssue => {
    const month = new Date(now)
    month.setDate(1)
    month.setMonth(month.getMonth() - place)
    const [year, number] = [month.getFullYear(), month.getMonth() + 1]
    const theme = THEMES[place % THEMES.length]!
    return {
      zz_id: FIRST + ISSUES - place,
      zz_name: `塑业月刊 ${year}年${number}月刊`,
      cover1: coverPicture(place + 1, `${year}.${String(number).padStart(2, '0')}`, theme),
      jcyl: theme.join('；'),
      view_count: 1360 + ((place * 4813) % 21_000),
      mer_id: 226,
      date: `${year}-${String(number).padStart(2, '0')}`,
    }
  })
