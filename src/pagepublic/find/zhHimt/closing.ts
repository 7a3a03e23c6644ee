interface Closing {
  isOver: boolean
  type: string
  title: string
}

const SORRY = '啊哦~！主办方'
const CALL = '您可以直接拨打主办方电话'

const BOOTHS = 'zh'
type Lines = [first: string, second: string]
/** Not open yet, and not open any more, each by what it is about. */
const NOT_YET: Record<string, Lines> = {
  zh: [`${SORRY}尚未释放剩余的少量展位`, `${CALL}抢购为数不多的展位`],
  hy: [`${SORRY}尚未释放剩余的少量名额`, `${CALL}抢购为数不多的名额`],
}
const LIST_NOT_YET: Lines = [`${SORRY}尚未开放此名单`, `${CALL}抢先一步索取该名单`]

const REGISTRATION: Lines = [`${SORRY}已关闭报名登记入口`, `${CALL}咨询报名登记情况`]
const OVER: Record<string, Lines> = {
  zh: [`${SORRY}已关闭选购展位入口`, `${CALL}咨询展位预定情况`],
  zldj: [`${SORRY}已关闭资料登记入口`, `${CALL}咨询资料登记情况`],
  hy: REGISTRATION,
  zzgq: REGISTRATION,
}
const VISITORS_OVER: Lines = [`${SORRY}已关闭观众入口`, `${CALL}咨询观众报名情况`]

const HINTS: Record<string, string> = {
  zh: '了解到该展会并向其选购展位即可',
  hy: '了解到该会议并咨询报名登记合作即可',
  zzgq: '了解到该会议并向其咨询报名登记情况即可',
  zhgz: '了解到该展会及观众报名情况即可',
  zldj: '了解到资料登记情况即可',
  hygz: '了解到该会议及观众报名情况即可',
}

/** What stands in the place of something that the organiser has not opened here, or has closed. */
export const describeClosing = ({ isOver, type, title }: Closing) => ({
  picture: type === BOOTHS ? '/static/commodity.svg' : '/static/customer.svg',
  lines: isOver ? (OVER[type] ?? VISITORS_OVER) : (NOT_YET[type] ?? LIST_NOT_YET),
  hint: HINTS[type] ?? `了解到该展会并向其索取${title}即可`,
})
