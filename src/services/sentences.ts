/** What the server says, word for word, where only the sentence tells what has happened. */
export const sentences = {
  guest: '请您登录后进行操作',
  guestOfPurchase: '请先登陆!',
  phoneIsMissing: '请绑定手机号',
  followsAlready: '您已经关注过了',
  hasStore: '手机号已存在，不可申请',
  paid: '支付成功',
}

/** Whether a reply, or the failure that it became, means this. */
export const says = (reply: unknown, meaning: keyof typeof sentences) =>
  reply instanceof Object && 'message' in reply && reply.message === sentences[meaning]
