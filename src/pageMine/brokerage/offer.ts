import { readPartnerOffer } from '@/api/commission'
import { taking } from '@/api/fill'
import type { PartnerOffer } from '@/api/records/partner'
import { speProduct } from '@/api/user'
import { useRecord } from '@/composables/record'

const OFFER = 1058
export const usePartnerOffer = () =>
  useRecord(() => speProduct<PartnerOffer>(OFFER, true).then(taking(readPartnerOffer)))
