/*
 * Holds sample delivery addresses, keyed by user id, and sample invoice titles. The area of an
 * address is written as a line of region names, which areaOf turns into region records by walking
 * down the region tree. That happens while the module loads, so the region data must be ready
 * before it.
 */
import type { AddressDetail } from '../../src/api/records/address'
import type { InvoiceTitle } from '../../src/api/records/invoice'
import type { Region } from '../../src/api/records/region'
import { regions } from './regions'

/** The regions of these names, each in the one before it. */
function areaOf(names: string) {
  // Carries the id of the last region found into the next lookup, starting from 0 for the top
  // level. This is how "上海市 上海市 松江区" works: the second 上海市 is sought only among the children of
  // the first.
  let parent = 0
  return names.split(' ').map((name): Region => {
    // A name that isn't a child of the one before it yields undefined, and reading its id on the
    // next line throws, so a misspelt address stops the import.
    const region = regions.get(parent)!.find((region) => region.name === name)!
    parent = region.id
    return region
  })
}

/** Where users have goods sent, by user. */
export const addresses: Record<number, AddressDetail[]> = {
  1: [
    {
      address_id: 1,
      real_name: '王建国',
      phone: '13800000001',
      area: areaOf('上海市 上海市 松江区 新桥镇'),
      detail: '新茸路 158 号 3 号厂房',
      is_default: 1,
    },
    {
      address_id: 2,
      real_name: '王师傅',
      phone: '13800000017',
      area: areaOf('浙江省 宁波市 余姚市 低塘街道'),
      detail: '模具城 B 区 26 号门面',
      is_default: 0,
    },
    {
      address_id: 3,
      real_name: '阿不都热合曼·买买提江',
      phone: '13800000019',
      area: areaOf('新疆维吾尔自治区 乌鲁木齐市'),
      detail:
        '经济技术开发区（头屯河区）北站二路 1588 号丝路塑料制品产业园二期 12 号楼一层东侧收货平台，货车请走南门，提前一小时打电话',
      is_default: 0,
    },
  ],
  2: [
    {
      address_id: 4,
      real_name: '李梅',
      phone: '13800000002',
      area: areaOf('上海市 上海市 松江区 九亭镇'),
      detail: '涞坊路 518 号 2 楼仓库',
      is_default: 1,
    },
  ],
}

/**
 * Must be spread before a title's own fields, so that these win: the second title keeps its
 * duty_paragraph and takes only the other four blanks from here.
 */
const noCompany = { duty_paragraph: '', address: '', tel: '', bank_name: '', bank_code: '' }

/** To whom the first user has invoices made out. */
export const invoiceTitles: InvoiceTitle[] = [
  {
    user_receipt_id: 1,
    receipt_title_type: 2,
    receipt_title: '上海建国塑料制品有限公司',
    receipt_type: 2,
    email: 'caiwu@jianguo.example',
    is_default: 1,
    duty_paragraph: '91310117MA1J0158X2',
    address: '上海市松江区新桥镇新茸路 158 号',
    tel: '021-57680158',
    bank_name: '松江农商银行新桥支行',
    bank_code: '6200 1580 0026 3817',
  },
  {
    ...noCompany,
    user_receipt_id: 2,
    receipt_title_type: 2,
    receipt_title: '余姚市建国模具加工店',
    receipt_type: 1,
    email: 'muju@jianguo.example',
    is_default: 0,
    duty_paragraph: '92330281MA2C6K0158',
  },
  {
    ...noCompany,
    user_receipt_id: 3,
    receipt_title_type: 1,
    receipt_title: '王建国',
    receipt_type: 1,
    email: 'wang@jianguo.example',
    is_default: 0,
  },
]
