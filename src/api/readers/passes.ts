/*
 * Reads the cards, companies, participants, invitations and staff accounts of a fair. Each reader
 * gives one row and its pattern to fill, so rows can be read singly or by mapping a list. The
 * patterns differ in small ways on purpose of their types: what is optional in one record is a
 * blank text in another.
 */
import type {
  BusinessCard,
  CardCompany,
  CardFair,
  FairCard,
  FairInvitation,
  Participant,
  RegisteringCompany,
  StaffAccount,
} from '../records/pass'
import { fill, optional, type Empty } from './fill'

// What the records of people at a fair hold where the server says nothing.

const card: Empty<FairCard> = {
  name: '',
  job: '',
  card_no: '',
  phone: '',
  email: '',
  czs_name: '',
  czs_id: 0,
  zhanhui_name: '',
  zhanhui_name_en: '',
  kz_start_time: '',
  image: '',
  middle_image: '',
  qrcode: '',
  svg_id: '',
  order_extend: {},
}
/**
 * The type Empty doesn't demand ids, so mer_id is given here explicitly: a missing one is 0 and
 * not undefined. One too long to be an exact number stays a text.
 */
const company: Empty<CardCompany> = { mer_id: 0, czs_name: '', czs_avatar: '', phone: '' }
const registering: Empty<RegisteringCompany> = { czs_avatar: '', company_name: '', phone: '' }
const fair: Empty<CardFair> = { image: '', zhanhui_name: '', zhanhui_name_en: '' }
/**
 * A missing status is -1, so it can be told from a sent 0; in an invitation it is 0. The name
 * all_jc_time ends in "time", but its pattern is a list, so it is read as one and a text is split
 * at its commas. Both sku and svg_id may be undefined here.
 */
const participant: Empty<Participant> = {
  czs_avatar: '',
  czs_name: '',
  czs_name2: '',
  company_name: '',
  cate_name: '',
  czs_id: 0,
  mer_id: 0,
  phone: '',
  status: -1,
  all_jc_time: [],
  is_platform: 0,
  is_care: 0,
  sku: optional(''),
  svg_id: optional(''),
}
const invitation: Empty<FairInvitation> = {
  zhanhui_name: '',
  kz_start_time: '',
  kz_end_time: '',
  yq_time: '',
  czs_avatar: '',
  czs_name: '',
  cate_name: '',
  cate_names: '',
  all_jc_time: [],
  sku: '',
  svg_id: '',
  status: 0,
  phone: '',
  mer_id: 0,
}

export const readCard = (row: FairCard) => fill(row, card)
export const readCompany = (row: CardCompany) => fill(row, company)
export const readRegistering = (row: RegisteringCompany) => fill(row, registering)
export const readCardFair = (row: CardFair) => fill(row, fair)
export const readParticipant = (row: Participant) => fill(row, participant)
export const readInvitation = (row: FairInvitation) => fill(row, invitation)
export const readStaff = (row: StaffAccount) => fill(row, { phone: '' })
/**
 * Entries of company and email are taken as they come, apart from nulls, which are dropped. The
 * pattern [''] also turns phone numbers sent as numbers into texts.
 */
export const readBusinessCard = (record: BusinessCard) =>
  fill(record, { company: [], name: '', tel_cell: [''], email: [] })
