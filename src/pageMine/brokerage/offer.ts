/*
 * Makes a record of the partners' offer, whose reply goes through `readPartnerOffer` before the
 * record gets it.
 */
import { readPartnerOffer } from '@/api/readers/commission'
import { taking } from '@/api/readers/fill'
import type { PartnerOffer } from '@/api/records/partner'
import { speProduct } from '@/api/user'
import { useRecord } from '@/composables/record'

const OFFER = 1058
export const usePartnerOffer = () =>
  useRecord(() => speProduct<PartnerOffer>(OFFER, true).then(taking(readPartnerOffer)))
