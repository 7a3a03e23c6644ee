import type { ProfileRequest } from '@/api/records/company'
import type { Field } from '@/components/form/fields'
import { now } from '@/platform/clock'
import { partsAt } from '@/utils/dates'

/** What a company tells about itself, as the form holds it. */
export interface Profile extends Omit<ProfileRequest, 'mer_avatar' | 'mini_banner'> {
  mer_avatar: string[]
  mini_banner: string[]
}

const SQUARE = { width: 750, height: 750 }
const COVER = { width: 704, height: 331 }
const YEARS = 50

function foundingYears() {
  const { year: present } = partsAt(now())
  return Array.from({ length: YEARS }, (_, place) => `${present - place}年`).map((year) => ({
    text: year,
    value: year,
  }))
}

export const companyName = {
  label: '公司名称',
  required: true,
  placeholder: '请填写与营业执照名称一致',
  missing: '请输入公司名称',
}

export const profileFields = (): Field[] => [
  { name: 'mer_name', ...companyName },
  { name: 'mer_avatar', label: '店铺logo', kind: 'pictures', required: true, crop: SQUARE },
  { name: 'category_ids', label: '主营分类', kind: 'category', required: true },
  { name: 'mer_xiangce', label: '公司相册', kind: 'pictures', count: 9, crop: SQUARE },
  { name: 'mini_banner', label: '公司封面', kind: 'pictures', crop: COVER },
  { name: 'video1', label: '公司视频', kind: 'video' },
  {
    name: 'chengli_time',
    label: '成立年份',
    kind: 'select',
    placeholder: '请填写成立年份',
    options: foundingYears(),
  },
  { name: 'mer_info', label: '公司简介', kind: 'lines' },
]

/** As the server takes it: of logo and cover the address alone, which is empty only where there was a cover before. */
export const toSave = <Told extends Profile>({ mer_avatar, mini_banner, ...rest }: Told, hadCover = false) => ({
  ...rest,
  mer_avatar: mer_avatar[0] ?? '',
  mini_banner: mini_banner[0] ?? (hadCover ? '' : undefined),
})
