import type { Id } from '@/services/request'
import type { VisitorRow } from './fair'
import type { FormAnswers } from './form'

/** Admits somebody to a fair: one of an exhibitor's staff, or a visitor. */
export interface FairCard {
  czs_card_id: number
  product_id: number
  czs_id: number
  name: string
  job: string
  card_no: string
  phone: string
  email: string
  /** The exhibitor, or the visitor's contact. */
  czs_name: string
  zhanhui_name: string
  zhanhui_name_en: string
  kz_start_time: string
  /** The fair's picture, and a smaller one. */
  image: string
  middle_image: string
  qrcode: string
  /** Contains "menpiao" for a visitor, otherwise the stand. */
  svg_id: string
  /** What the visitor has answered, by the questions. */
  order_extend: Record<string, string>
}

/** What a card is made of. */
export interface CardRequest extends Record<'name' | 'card_no' | 'phone' | 'email' | 'job', string> {
  product_id: string
  czs_id: string | number
  mer_id: string | number
}

/** The same for a visitor, whose papers nobody wants to see. */
export interface VisitorRequest extends Omit<CardRequest, 'card_no'> {
  company_name: string
}

/** A fair for which the user can ask for a card. */
export interface CardFair {
  product_id: number
  image: string
  zhanhui_name: string
  zhanhui_name_en: string
}

/** A company at a fair, with the phone of whoever answers for its people. */
export interface CardCompany {
  mer_id: number
  czs_id: number
  czs_name: string
  czs_avatar: string
  phone: string
}

export interface RegisteringCompany {
  czs_id: number
  czs_avatar: string
  company_name: string
  phone: string
}

/** Registers a company's people for a conference, which asks them what it likes. */
export interface RegistrationForm {
  /** As the first of them has answered, if that was asked. */
  company_name?: FormAnswers[string]
  zhanwei_no?: FormAnswers[string]
  /** Whoever answers for the company, and the code that was sent there. */
  phone: string
  code: string
  is_ruzhu: number
  zh_type: number
  czs_id: Id
  product_id: string
  form: FormAnswers[]
  /** What was asked once for all of them. */
  custom_form: FormAnswers
}

/** What a business card says. */
export interface BusinessCard {
  company: string[]
  name: string
  tel_cell: string[]
  email: string[]
}

/** Somebody at a fair, and how far an invitation has come: -2 none, -1 wants none, 0 open, 1 accepted, 2 refused. */
export interface Participant extends VisitorRow {
  uid: number
  phone: string
  status: number
  /** When they have come in, the latest first. */
  all_jc_time: string[]
  product_id: number
  /** 1: the company has a store here. */
  is_platform: number
  is_care: number
  /** Where they stand; visitors have no place. */
  sku?: string
  svg_id?: string
}

/** Which participants of a fair a list shows. */
export interface ParticipantFilter {
  product_id: Id
  czs_type: Id
  keyword?: string
  category_id?: Id
  /** 1: only those whom the user has invited. */
  is_yq?: number
  can_yq?: Id
  is_czs?: Id
}

/** An invitation to a fair, as the one side or the other sees it. */
export interface FairInvitation {
  yq_id: number
  product_id: number
  zhanhui_name: string
  kz_start_time: string
  kz_end_time: string
  yq_time: string
  czs_avatar: string
  czs_name: string
  /** What a visitor looks for, or what an exhibitor makes. */
  cate_name: string
  cate_names: string
  all_jc_time: string[]
  sku: string
  svg_id: string
  status: number
  phone: string
  /** 0 without a store. */
  mer_id: number | string
}

/** Somebody of an exhibitor's staff who may invite visitors too. */
export interface StaffAccount {
  czs_auth_id: number
  phone: string
}
