import { useRecord } from '@/composables/record'
import { Failure, known } from '@/utils/request'

/** What a cashier asks for. */
export interface Due {
  price: string
}

/** For a cashier that knows nothing but an amount, which the server tells wherever it can. Nobody pays a wrong one. */
export const useDue = (find: () => Promise<string | number | undefined>) =>
  useRecord<Due>(async () => {
    const price = await find()
    if (!(Number(price) > 0)) throw new Failure({ status: 400, message: '支付金额有误，请返回重新选择' })
    return known({ price: String(price) })
  })
