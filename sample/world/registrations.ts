import type { CardCompany } from '../../src/api/records/pass'
import { avatarPicture } from '../pictures'
import type { World } from '.'
import { boothRowsOf } from './exhibits'
import type { FairEvent } from './fairCalendar'
import type { Guest } from './guests'
import { isMobile } from './people'

/** Somebody whom a company has registered for an event. */
export interface Registered {
  czs_id: number
  product_id: number
  name: string
  phone: string
  job: string
  company: string
}

/** The companies at an event, each with the mobile phone of whoever answers for its people. */
export const companiesAt = (world: World, event: FairEvent): CardCompany[] =>
  boothRowsOf(world, event).map(({ mer_id, czs_id, czs_name, czs_avatar, phone }) => ({
    mer_id,
    czs_id,
    czs_name,
    czs_avatar,
    phone: isMobile(phone)
      ? phone
      : `136${String(czs_id * 61_927)
          .slice(-8)
          .padStart(8, '5')}`,
  }))

export const registeredGuests = ({ registered, findUser }: World, event: FairEvent): Guest[] =>
  registered
    .filter(({ product_id }) => product_id === event.product_id)
    .map(({ czs_id, name, phone, job, company }) => ({
      czs_id,
      name,
      phone,
      job,
      company,
      mer_id: 0,
      cate_name: '',
      uid: findUser(phone)?.user.uid ?? 0,
      avatar: avatarPicture(czs_id),
    }))
