/*
 * Builds what a company's pages show from its merchant record, and draws the captcha. What the
 * record lacks is derived from the company's number, so the same company shows the same pictures
 * and figures each time. Merchants for whom isOwnersWork holds get hardly any of these inventions;
 * their profile speaks for them. companyDetail puts that profile over its own defaults and takes
 * the introduction from aboutCompany. Nothing here changes the world.
 */
import type {
  AboutCompany,
  CompanyDetail,
  CompanyMember,
  CompanyRecords,
  Merchant,
} from '../../src/api/records/company'
import { facePicture, licencePicture, storePicture, sampleVideo } from '../pictures'
import type { World } from '.'
import { isOwnersWork, profileOf } from './applications'
import { brandsOf } from './brands'
import { PLANS } from './companies'
import { contactsOf } from './contacts'
import { sum } from './money'
import type { Person } from './people'
import { omit, pick } from './rows'

/** Where the companies' cities lie. */
const CITIES: Record<string, [latitude: number, longitude: number]> = {
  宁波市: [29.868, 121.544],
  佛山市: [23.022, 113.122],
  上海市: [31.041, 121.228],
  南京市: [32.06, 118.797],
  苏州市: [31.299, 120.585],
  台州市: [28.656, 121.421],
  东莞市: [23.021, 113.752],
  深圳市: [22.543, 114.058],
  舟山市: [29.985, 122.207],
  广州市: [23.129, 113.264],
  青岛市: [36.067, 120.383],
  常州市: [31.811, 119.974],
  无锡市: [31.491, 120.312],
  温州市: [27.994, 120.699],
  潍坊市: [36.707, 119.162],
  天津市: [39.084, 117.201],
  武汉市: [30.593, 114.305],
  厦门市: [24.48, 118.089],
  成都市: [30.573, 104.066],
}

/**
 * Numbers of the views that storePicture draws, in the order in which they are shown.
 */
const ALBUM = [2, 0, 3, 4]
const STORE_ALBUM = [3, 0, 4]
const RECOMMENDED = 6

/**
 * PLANS leads from names to ids, so this searches it backwards; a type without a plan gives an
 * empty name.
 */
const planOf = ({ type_id }: Merchant) => Object.entries(PLANS).find(([, id]) => id === type_id)?.[0] ?? ''

/** Companies are numbered from here. */
const FIRST = 200
/** What a store sells in the ordinary way. */
export const goodsOf = ({ products }: World, { mer_id }: Merchant) =>
  products.filter((product) => product.mer_id === mer_id && product.product_type === 0)

/**
 * The order of the spreads matters: the profile comes after the derived fields and replaces those
 * it also has, while about_us stands last, as aboutCompany has already taken the profile's text
 * into account.
 */
export function companyDetail(world: World, merchant: Merchant, person?: Person): CompanyDetail {
  const number = merchant.mer_id - FIRST
  // A city that isn't listed leaves both coordinates empty. Otherwise the number shifts them a
  // little: company 203 in 宁波市 moves by 0.03 each way, to 29.8980 and 121.5740.
  const place = CITIES[merchant.city]
  const profile = profileOf(merchant)
  const sights = (album: number[]) => album.map((sight) => storePicture(number, sight))
  return {
    ...omit(merchant, 'category_id', 'city', 'jingying_type', 'province_id', 'visit_num'),
    thumb_mer_name: merchant.mer_name.replace(/(有限公司|经营部|服务部)$/, ''),
    category_name: { category_name: merchant.category_name },
    type_name: { mer_type_id: merchant.type_id, type_name: planOf(merchant) },
    care: person?.follows.includes(merchant.mer_id) ?? false,
    // Not all in one place.
    latitude: place ? (place[0] + (number % 7) / 100).toFixed(4) : '',
    longitude: place ? (place[1] + (number % 5) / 100).toFixed(4) : '',
    mer_take_time: isOwnersWork(merchant) ? [] : ['08:30', '17:30'],
    mer_xiangce: sights(ALBUM),
    video_first_image1: merchant.video1 && storePicture(number, 0),
    mer_xiangce2: isOwnersWork(merchant) ? profile.mer_xiangce! : sights(STORE_ALBUM),
    video2: merchant.video1,
    video_first_image2: merchant.video1 && storePicture(number, 0),
    all_recommend2: goodsOf(world, merchant)
      .slice(0, RECOMMENDED)
      .map((product) => ({
        ...pick(product, 'product_id', 'product_type', 'image', 'store_name', 'store_info'),
        ...pick(product, 'price', 'is_yijia', 'sys_labels'),
      })),
    is_product: Number(goodsOf(world, merchant).length > 0),
    ...profile,
    about_us: aboutCompany(world, merchant).about_us,
  }
}

/**
 * Companies with an even number show all three, those with an odd one only the last two. They have
 * no phone, so member gives them the company's.
 */
const OFFICE = ['周会计', '吴跟单', '郑经理']

export function aboutCompany(world: World, merchant: Merchant): AboutCompany {
  const { mer_id, mer_name, mer_info, city, category_name, chengli_time } = merchant
  const number = mer_id - FIRST
  // Needs a founding date that begins with four digits; the introduction and the milestones are
  // reckoned from it.
  const year = Number(chengli_time.slice(0, 4))
  const isOwn = isOwnersWork(merchant)
  // Leaves out contacts that belong to no company.
  const sellers = contactsOf(world, mer_id).filter((contact) => contact.mer_id)
  // The account is never blank as long as the company has a service phone, which stands in for a
  // missing number.
  const member = (person: Omit<CompanyMember, 'user'>): CompanyMember => ({
    ...person,
    user: { nickname: person.nickname, account: person.phone || merchant.service_phone },
  })
  // Years count from the founding: for a company of 2008, a step after 4 years runs from 2012-03
  // to 2012-11.
  const step = (after: number, title: string, title2: string, sight: number) => ({
    image: storePicture(number, sight),
    title,
    title2,
    start_time: `${year + after}-03`,
    end_time: `${year + after}-11`,
  })
  // All films play the same sample; only the titles and the cover differ.
  const film = (title: string, title2: string, sight: number) => ({
    video_first_url: storePicture(number, sight),
    title,
    title2,
    video: sampleVideo,
  })
  return {
    about_us:
      profileOf(merchant).about_us ??
      [
        `<p><strong>${mer_name}</strong>成立于 ${year} 年，位于${city}，主营${category_name}。${mer_info}。</p>`,
        '<p>客户来自家电、汽车、包装和日用品行业。大单可以先来厂里看货，也可以寄样试用；合同、发票、质保都由公司直接负责。</p>',
        `<p><img src="${storePicture(number, 2)}" alt=""></p>`,
        '<p style="text-align: center;">厂区 8000 m<sup>2</sup>，用 CO<sub>2</sub> 热泵供暖</p>',
        '<p><iframe src="https://player.example.com/video/2" width="640" height="360" allowfullscreen=""></iframe></p>',
        '<p>工作日当天回复报价，急件请直接打电话。</p>',
      ].join(''),
    members: [
      ...sellers.map(({ avatar, nickname, province, phone }) => member({ avatar, nickname, province, phone })),
      ...(isOwn ? [] : OFFICE.slice(number % 2)).map((nickname, place) =>
        member({ avatar: facePicture(mer_id * 10 + 5 + place, nickname), nickname, province: '', phone: '' }),
      ),
    ],
    lichengs: isOwn
      ? []
      : [
          step(0, '公司成立', `在${city}租下第一间厂房`, 4),
          step(4, '搬进新厂区', '办公、仓库和展厅搬到一处', 1),
          step(7, '扩建车间', '新增一条产线，交期缩短一半', 0),
        ],
    shixiangs: isOwn
      ? []
      : [
          film('走进车间', '从来料到出货，看一遍就放心', 0),
          film('仓库实拍', '常用规格都有现货', 4),
          film('客户来访', '欢迎预约参观', 3),
        ],
  }
}

/**
 * The figures follow from the number by remainders. Company 203 has the number 3 and so 400万 of
 * capital, 110 people, 5000㎡, 30% export and 360 customers.
 */
export function companyRecords(world: World, merchant: Merchant): CompanyRecords {
  const number = merchant.mer_id - FIRST
  // Known from the record itself, so these two are told of every company, unless they are empty:
  // dangan drops facts without a value.
  const told = { 成立年份: merchant.chengli_time.slice(0, 4), 经营地址: merchant.mer_address }
  // The order of the keys is the order on the page, which is why the two known facts are placed
  // one by one among the others.
  const facts = isOwnersWork(merchant)
    ? told
    : {
        注册资本: `${(number % 9) + 1}00万`,
        成立年份: told.成立年份,
        员工人数: `${(number % 6) * 30 + 20}人`,
        厂房面积: `${(number % 8) + 2}000㎡`,
        出口占比: `${(number % 5) * 10}%`,
        合作客户: `${(number % 7) * 80 + 120}家`,
        企业类型: '有限责任公司',
        经营地址: told.经营地址,
        开票: '可开增值税专用发票',
      }
  // Orders of any state count. They are the starting value to which order_num adds the sales of
  // the company's goods.
  const orders = world.orders.filter(({ mer_id }) => mer_id === merchant.mer_id).length
  // A company's own brand carries the company's number as its brand_id.
  const ownBrands = brandsOf(world).filter(({ brand_id }) => brand_id === merchant.mer_id)
  return {
    dangan: Object.entries(facts).flatMap(([name, value]) => (value ? [{ name, value }] : [])),
    brands: { list: ownBrands.map((brand) => pick(brand, 'pic')) },
    mer_data_show: merchant.type_id ? 1 : 0,
    jy_data: {
      phone_num: sum(
        contactsOf(world, merchant.mer_id).filter(({ mer_id }) => mer_id),
        ({ phone_num }) => phone_num,
      ),
      visit_user_num: Math.round(merchant.visit_num / 9),
      order_num: goodsOf(world, merchant).reduce((sum, { sales }) => sum + sales, orders),
      visit_num: merchant.visit_num,
    },
  }
}

export const certificatesOf = ({ mer_id }: Merchant) => [licencePicture(mer_id - FIRST)]

/**
 * Without I, O, 0 and 1, which are easily confused; 32 characters remain.
 */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

/** Characters that only somebody who looks at the picture can read. */
export function drawCaptcha() {
  // Each is drawn on its own, so a character may come twice.
  const code = Array.from({ length: 4 }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]!)
  // A whole number from -20 to 20, new at each call: degrees for the letters, and a shift up or
  // down for the lines.
  const lean = () => Math.round(Math.random() * 40 - 20)
  // Starting at 24 and 34 apart, the four letters stand at 24, 58, 92 and 126 within a width of
  // 160. The hue moves on by 80 each time.
  const letters = code.map(
    (letter, place) =>
      `<text transform="translate(${24 + place * 34} 42) rotate(${lean()})" fill="hsl(${place * 80} 60% 38%)">${letter}</text>`,
  )
  // Three curves across the whole width, bent by a control point in the middle, run behind the
  // letters because they are drawn first.
  const lines = [14, 30, 46].map(
    (top) => `<path d="M0 ${top + lean() / 3}Q80 ${top - lean()} 160 ${top + lean() / 2}"/>`,
  )
  const picture =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 60"><path d="M0 0h160v60H0z" fill="#f1f4f8"/>` +
    `<g fill="none" stroke="#9fb2c6">${lines.join('')}</g><g font-family="Georgia,serif" font-size="34" font-weight="700">${letters.join('')}</g></svg>`
  // The picture has to be encoded, since a bare # from its colours would end the data in the
  // address. The code comes along for the caller to compare with what is typed.
  return { code: code.join(''), picture: `data:image/svg+xml,${encodeURIComponent(picture)}` }
}
