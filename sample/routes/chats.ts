import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { chatOf, messageRecord, storeOfChat, type Chat } from '../world/chats'
import { productDetail } from '../world/details'
import { noticesOf } from '../world/notices'
import { demand } from '../world/refusal'

/** Chats, as far as they don't come over the socket, and notices. */
export default ((app, world) => {
  /** Page 1 is the newest, and each page begins with its oldest row. */
  function history(chat: Chat, page = 1, limit = 30) {
    const { length } = chat.messages
    const rows = chat.messages.slice(Math.max(length - page * limit, 0), Math.max(length - (page - 1) * limit, 0))
    return { list: rows.map((message) => messageRecord(world, chat, message)), count: length }
  }
  const paging = ({ page, limit }: Record<string, string>) => [Number(page ?? 1), Number(limit ?? 30)] as const

  app.get('/api/service/history/:merId', signedIn, (context) => {
    const chat = chatOf(world, context.var.person.user.uid, Number(context.req.param('merId')))
    return ok(context, history(chat, ...paging(context.req.query())))
  })

  app.get('/api/service/mer_history/:merId/:uid', signedIn, (context) => {
    const { merId, uid } = context.req.param()
    const { mer_id } = context.var.person.user
    demand(mer_id && mer_id === Number(merId), '您不是该店铺的客服')
    return ok(context, history(chatOf(world, Number(uid), mer_id), ...paging(context.req.query())))
  })

  app.get('/api/store/product/detail/:id', (context) =>
    ok(context, productDetail(world, Number(context.req.param('id')), 0, context.var.person)),
  )

  /** The platform's own service answers as the store 0. */
  app.get('/api/store/merchant/detail/0', (context) => ok(context, storeOfChat(world, 0)))

  app.get('/api/qiugou/tuisong_msg', signedIn, (context) => {
    const { person } = context.var
    if (context.req.query('type') !== '1') return paged(context, noticesOf(world, person))
    return paged(
      context,
      world.feedback.filter(({ uid }) => uid === person.user.uid),
    )
  })

  app.get('/api/qiugou/read_msg_all', signedIn, (context) => {
    const { person } = context.var
    person.read = [...new Set([...person.read, ...noticesOf(world, person).map(({ msg_id }) => msg_id)])]
    return ok(context, [], '已全部标记为已读')
  })

  app.post('/api/user/feedback', signedIn, async (context) => {
    const { content, images } = await context.req.json<{ content: string; images?: string[] }>()
    demand(content?.trim(), '请输入反馈内容')
    world.feedback.unshift({ uid: context.var.person.user.uid, content, images: images ?? [], reply: '' })
    return ok(context, [], '提交成功')
  })
}) satisfies Routes
