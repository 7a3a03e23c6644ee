import type { User } from '../../src/api/records/user'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { demand } from '../world/refusal'
import { pick } from '../world/rows'
import { WECHAT_USER } from './signIn'

/** What users change about themselves. */
export default ((app, world) => {
  /** Fields that a form leaves out stay as they are; all others of the record are not the user's to change. */
  app.post('/api/user/change/info', signedIn, async (context) => {
    const sent = await context.req.json<Partial<User>>()
    const { user } = context.var.person
    const own = pick(sent, 'nickname', 'avatar', 'birthday', 'sex', 'is_show_yinsi')
    demand(own.nickname === undefined || own.nickname.trim(), '请填写昵称')
    for (const field of ['sex', 'is_show_yinsi'] as const) if (field in sent) own[field] = Number(sent[field])
    Object.assign(user, Object.fromEntries(Object.entries(own).filter(([, value]) => value !== undefined)))
    return ok(context, [], '修改成功')
  })

  app.post('/api/auth/wxcodelogin_bind', signedIn, (context) => {
    const { user } = context.var.person
    const owner = world.accounts.get(WECHAT_USER)
    demand(!owner || owner === user.uid, '该微信已绑定其他账号')
    world.accounts.set(WECHAT_USER, user.uid)
    user.wechat_user_id = WECHAT_USER
    return ok(context, { user })
  })

  app.get('/api/user/unbindwx', signedIn, (context) => {
    world.accounts.delete(WECHAT_USER)
    context.var.person.user.wechat_user_id = ''
    return ok(context)
  })

  /** The number is free for somebody new; what the user wrote and sold stays with those who saw it. */
  app.post('/api/user/cancel', signedIn, (context) => {
    const { person } = context.var
    for (const [account, uid] of world.accounts) if (uid === person.user.uid) world.accounts.delete(account)
    for (const [token, uid] of world.sessions) if (uid === person.user.uid) world.sessions.delete(token)
    Object.assign(person, { password: '' })
    Object.assign(person.user, { phone: '', nickname: '已注销用户', avatar: '' })
    return ok(context, [], '注销成功')
  })
}) satisfies Routes
