import type { Merchant } from '../../src/api/records/company'
import type { SalesContact, SalesStore } from '../../src/api/records/product'
import { facePicture } from '../pictures'
import type { World } from '.'
import { isOwnersWork } from './applications'
import { nameOf } from './people'
import { provinces } from './regions'
import { pick } from './rows'

const SELLERS = ['林工', '赵婷', '孙伟', '何静', '徐亮', '马丽', '高鹏', '谢芳']
const GUIDES = ['导购小维', '导购小塔']

/** Whom buyers can ask about a store's goods: its salespeople, and a guide of the platform. */
export function contactsOf({ merchants, people, calls }: World, id: number): SalesContact[] {
  const store = merchants.find(({ mer_id }) => mer_id === id)!
  const province = provinces.find(({ id }) => id === store.province_id)?.name ?? ''
  const contacts = [0, 1, 2].map((place) => {
    const service_id = id * 10 + place
    const isGuide = place === 2
    const nickname = isGuide ? GUIDES[id % GUIDES.length]! : SELLERS[(id + place * 3) % SELLERS.length]!
    return {
      service_id,
      nickname,
      avatar: facePicture(service_id, nickname),
      mer_id: isGuide ? 0 : id,
      mer_name: isGuide ? 'Veltora 平台' : store.mer_name,
      province,
      phone: `13${place + 5} ${id}5 ${6200 + id}`,
      phone_num: ((service_id * 37) % 480) + 20 + (calls.get(service_id) ?? 0),
    }
  })
  const owner = isOwnersWork(store) && [...people.values()].find(({ user }) => user.mer_id === id)?.user
  if (!owner) return contacts
  const [seller, , guide] = contacts as [SalesContact, SalesContact, SalesContact]
  const { phone, avatar } = owner
  return [{ ...seller, phone, avatar, nickname: nameOf(owner), phone_num: calls.get(seller.service_id) ?? 0 }, guide]
}

/** A store among those that could supply something. */
export const salesStore = (world: World, store: Merchant): SalesStore => ({
  ...pick(store, 'mer_id', 'mer_name', 'mer_avatar', 'type_id'),
  phone: store.service_phone,
  phone_num: contactsOf(world, store.mer_id)[0]!.phone_num,
  browse: store.visit_num,
})
