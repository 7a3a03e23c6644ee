/*
 * Builds the form of an application from the industries and the phone that the caller has, and
 * holds the texts that explain the programme. Industries and jobs are turned into options in the
 * same way.
 */
import type { PartnerApplication } from '@/api/records/partner'
import { newForm } from '@/components/form/fields'

/**
 * The list is split at spaces, so a job can't contain one.
 */
const JOBS =
  '总经理 厂长 采购人员 销售人员 市场人员 推广人员 研发人员 技术人员 维护维修人员 经销商 展览人员 协会人员 研究学者 其他'
/**
 * The text is its own value, so the chosen words themselves end up in the form.
 */
const optionsOf = (texts: string[]) => texts.map((text) => ({ text, value: text }))

/** What an applicant is asked; the phone is that of the account. */
export const newApplication = (industries: string[], phone = '') =>
  newForm<PartnerApplication>(
    [
      { name: 'hangye', label: '所在行业', kind: 'select', options: optionsOf(industries), required: true },
      { name: 'company_name', label: '公司名称' },
      { name: 'job', label: '工作职位', kind: 'select', options: optionsOf(JOBS.split(' ')), required: true },
      { name: 'phone', label: '联系手机', keyboard: 'tel', required: true },
      { name: 'name', label: '联系人姓名', note: '与证件保持一致 佣金发放需核实' },
      { name: 'email', label: 'E-mail', note: '用于佣金明细账单发放', kind: 'email', required: true },
    ],
    { phone },
  )

/**
 * Each step has a title and one or more lines, even where a single line would do.
 */
export const STEPS = [
  { title: '免费申请合作', lines: ['VeltoraAPP暂不对城市合伙人收取任何费用 无押金、不加盟费用。'] },
  {
    title: '自主发展二级合伙人',
    lines: ['城市合伙人产生销售额可获一级佣金；', '推荐的二级合伙人产生销售额，也可获得二级佣金，赚取长远的被动的收益'],
  },
  {
    title: '佣金即时到账 无提现门槛',
    lines: ['城市合伙人产生的佣金即时到达手机账号， 随时可查看，没有任何提现门槛，1元也可提现'],
  },
]
