/*
 * Composes what the other party in a chat replies, as a list of messages. The type of the last
 * message decides: text is matched against patterns, while goods and orders are looked up in the
 * world by the id that the message carries. A message from the service side gets a buyer's answer
 * instead.
 */
import { inTurn } from '../pictures/svg'
import type { World } from '.'
import { SERVICE, serviceOf, type Chat } from './chats'
import { buyerAnswers, otherAnswers, platformAnswers, storeAnswers } from './talks'

/** What the other side writes back to the last message of a chat. */
export function answerTo(world: World, chat: Chat): string[] {
  const { messages, mer_id } = chat
  const { msn, msn_type, send_type } = messages.at(-1)!
  if (send_type === SERVICE) return inTurn(buyerAnswers, messages.length)
  const id = Number(msn)
  switch (msn_type) {
    case 1: {
      const known = (mer_id ? storeAnswers : platformAnswers).find(([asked]) => asked.test(String(msn)))
      // Drops the pattern at the head of the row. The fallback gets an empty head, so that both
      // lose just one element.
      const [, ...lines] = known ?? ['', ...inTurn(otherAnswers, messages.length)]
      return lines.map((line) => withFacts(world, mer_id, String(line)))
    }
    case 2:
      return [`[2]${msn}`]
    case 3:
      return ['图片收到，我看一下。']
    case 4:
    case 8:
    case 10:
      return answerToGoods(world, id)
    case 5:
      return [answerToOrder(world, id)]
    case 6:
      return ['退款单看到了，我们核对好就处理，最晚明天给您结果。']
    case 11:
      return ['欢迎来展会！', '门票和展位都能在线订，要我帮您留个靠通道的位置吗？']
    case 12:
      return ['发票申请收到，开好后会发到您留的邮箱。']
    default:
      return []
  }
}

function withFacts({ merchants }: World, id: number, line: string) {
  const store = merchants.find(({ mer_id }) => mer_id === id)
  const facts: Record<string, string | undefined> = {
    city: store?.city,
    address: store?.mer_address,
    phone: store?.service_phone,
  }
  // An unknown name, or a store that was not found, leaves nothing in place of the braces.
  return line.replace(/\{(\w+)\}/g, (_, name: string) => facts[name] ?? '')
}

function answerToGoods(world: World, id: number) {
  const product = world.products.find(({ product_id }) => product_id === id)
  if (!product) return ['这款已经下架了，我给您找个替代的。']
  const { nickname } = serviceOf(world, product.mer_id)
  // Goods with is_yijia set get no price here; the buyer is asked about the use instead.
  if (product.is_yijia) return [`您好，我是${nickname}。`, '这款价格跟配置有关，您说下用途，我整理一份报价。']
  const { price, unit_name, send_info } = product
  return [
    `您好，我是${nickname}。这款有货，${Number(price)}元/${unit_name}，${send_info.send_time}。`,
    '您大概要多少？',
  ]
}

function answerToOrder({ orders }: World, id: number) {
  const order = orders.find(({ order_id }) => order_id === id)
  if (order?.status === 0 && order.paid === 1) return '订单看到了，我去仓库催一下，发货后单号会更新在订单里。'
  if (order?.status === 1 && order.delivery_id)
    return `这单已经发出，${order.delivery_name} ${order.delivery_id}，您留意电话。`
  return '订单看到了，请问有什么可以帮您？'
}

/** Somebody reads first, then types. */
const READING = 900
const A_SIGN = 90
const LONGEST = 4000
/**
 * Ten characters take 900 + 900 = 1800; from 35 on, the cap of 4000 holds.
 */
export const timeToWrite = (text: string) => Math.min(READING + text.length * A_SIGN, LONGEST)
