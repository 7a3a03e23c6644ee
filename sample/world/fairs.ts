import type { FormQuestion } from '../../src/api/records/form'
import type { FairOfOrder } from '../../src/api/records/order'
import type { Product } from '../../src/api/records/product'
import { allCategories, liesIn } from './categories'
import { DAY, HOUR, midnight, timeText } from './time'

const STANDS = allCategories.find(({ cate_name }) => cate_name === '展位')!.store_category_id

/** The trade fair that has halls, and the label of all that is sold for it. */
export const FAIR = { product_id: 22600, label: '17' }
/** The label of conferences. */
export const CONFERENCE = '16'

/** A stand at a fair, and not a ticket. */
export const isStand = ({ cate_id }: Pick<Product, 'cate_id'>) => liesIn(cate_id, STANDS)

const place = {
  zgmc: '上海松江会展中心',
  zgdz: '上海市松江区人民北路900号',
  latitude: 31.0419,
  longitude: 121.2276,
  zbdw: JSON.stringify([{ linker: '周敏', phone: '021 5780 6622', company: '上海塑展会议服务有限公司' }]),
}
const equipment = (...values: string[]) => values.map((value) => ({ value }))

/** The events by the label of their tickets; they begin in some days. */
export function createFairs(now: number): Record<string, FairOfOrder> {
  const time = (days: number, hours: number) => timeText(midnight(now) + days * DAY + hours * HOUR)
  return {
    [CONFERENCE]: {
      ...place,
      zhanhui_name: '再生塑料与循环包装论坛',
      zhanhui_name_en: 'Forum on Recycled Plastics and Packaging',
      kz_start_time: time(13, 9),
      kz_end_time: time(13, 17),
      zhmj: 1200,
      zwsl: 20,
      zwlx: '[]',
    },
    [FAIR.label]: {
      ...place,
      zhanhui_name: '华东国际塑料工业展',
      zhanhui_name_en: 'East China International Plastics Industry Fair',
      kz_start_time: time(12, 9),
      kz_end_time: time(14, 17),
      zhmj: 62700,
      zwsl: 1000,
      zwlx: JSON.stringify([
        {
          title1: '标准展位 3 × 3 m',
          title2: '两面或三面围板，现场可直接布置',
          wpqd: equipment('楣板一块', '洽谈桌一张', '折椅两把', '射灯两盏', '220V 插座一个', '地毯'),
        },
        { title1: '光地展位', title2: '36 平方米起，自行搭建', wpqd: equipment('三相电源接口', '施工证两张') },
      ]),
    },
  }
}

/** A question that has to be answered in words, unless told otherwise. */
export const question = (name: string, title: string, more: Partial<FormQuestion> = {}): FormQuestion => ({
  name,
  title,
  key: 'text',
  require: true,
  value: '',
  placeholder: `请填写${title}`,
  ...more,
})

export const BOOTH_SIGN = '楣板名称'
/** What the trade fair asks of whoever takes a booth. */
export const BOOTH_QUESTIONS = [
  question('companyName', '参展公司', { labelHint: '与营业执照一致' }),
  question('lintel', BOOTH_SIGN, { require: false, placeholder: '默认与公司名称相同' }),
  question('name', '联系人'),
  question('phone', '手机号', { placeholder: '请填写联系人手机号' }),
  question('products', '展品范围', { placeholder: '例如：注塑机、机械手' }),
  question('email', '电子邮箱', { require: false, placeholder: '用于接收参展手册' }),
]
