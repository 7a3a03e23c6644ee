/*
 * Serves chat histories, product cards for chats, notices and user feedback. Both history routes
 * find their chat with chatOf, one from the user's side and one from the store's, and share
 * answerHistory for paging. Notices are worked out by noticesOf for each request, and person.read
 * remembers the ids of those already read. Feedback is kept in world.feedback and comes back
 * through the same route as the notices.
 */
import type { Context } from 'hono'
import { ok, paged, pageOf } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { chatOf, messageRecord, productCard, servedStore, type Chat } from '../world/chats'
import { noticesOf } from '../world/notices'
import { demand } from '../world/refusal'
import { omit } from '../world/rows'

/** Chats, as far as they don't come over the socket, and notices. */
export default ((app, world) => {
  /** Page 1 is the newest, and each page begins with its oldest row. */
  function answerHistory(context: Context, chat: Chat) {
    // The messages run from oldest to newest. With five messages and pages of two, page 1 takes 5
    // and 4 and shows 4, 5, and page 2 shows 2, 3. The copy matters because reverse works in place
    // and would turn the chat itself around.
    const rows = pageOf(context, [...chat.messages].reverse()).reverse()
    return ok(context, { list: rows.map((message) => messageRecord(world, chat, message)) })
  }

  app.get('/api/service/history/:merId', signedIn, (context) => {
    return answerHistory(context, chatOf(world, context.var.person.user.uid, Number(context.req.param('merId'))))
  })

  // The store's side of a chat: the path names the customer, and the store comes from servedStore,
  // which gets the signed-in person as well as the id.
  app.get('/api/service/mer_history/:merId/:uid', signedIn, (context) => {
    const { merId, uid } = context.req.param()
    return answerHistory(context, chatOf(world, Number(uid), servedStore(context.var.person, merId)))
  })

  app.get('/api/store/product/detail/:id', (context) =>
    ok(context, productCard(world, Number(context.req.param('id')))),
  )

  app.get('/api/qiugou/tuisong_msg', signedIn, (context) => {
    const { person } = context.var
    // Type 1 asks for the user's own feedback, without the uid; any other type, or none, gives the
    // notices.
    if (context.req.query('type') !== '1') return paged(context, noticesOf(world, person))
    return paged(
      context,
      world.feedback.filter(({ uid }) => uid === person.user.uid).map((one) => omit(one, 'uid')),
    )
  })

  app.get('/api/qiugou/read_msg_all', signedIn, (context) => {
    const { person } = context.var
    // The Set keeps each id once, so asking again adds nothing, and ids read earlier stay in the
    // list.
    person.read = [...new Set([...person.read, ...noticesOf(world, person).map(({ msg_id }) => msg_id)])]
    return ok(context, [], '已全部标记为已读')
  })

  app.post('/api/user/feedback', signedIn, async (context) => {
    const { content, images } = await context.req.json<{ content: string; images?: string[] }>()
    // Missing text and text of spaces only are both refused; what gets stored is the text as it
    // was sent.
    demand(content?.trim(), '请输入反馈内容')
    // New feedback goes to the front, so the list above shows the newest first.
    world.feedback.unshift({ uid: context.var.person.user.uid, content, images: images ?? [], reply: '' })
    return ok(context, [], '提交成功')
  })
}) satisfies Routes
