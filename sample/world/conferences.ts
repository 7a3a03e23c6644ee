/*
 * Puts together the record that an event's own page shows, for a fair as well as for a conference,
 * and separately the review topics with their view counts. Fixed texts, sessions, questions and
 * layouts stand in tables keyed by product_id or label. The record joins these with what the world
 * currently holds on tickets, guests, booths and highlights. If a person is given, ticket, seats,
 * room and the exhibitor and invitation flags are worked out for that person. Each call builds a
 * new record, but the tables are made once on loading and shared between records.
 */
import type { Fair, FairGuest, FairLayout, GuestSeats, LayoutButton, ReviewTopic } from '../../src/api/records/fair'
import type { FormQuestion } from '../../src/api/records/form'
import { categoryPicture, fairPicture, sampleVideo } from '../pictures'
import type { World } from '.'
import { merchantCategories } from './companies'
import { boothRowsOf, isExhibitorAt } from './exhibits'
import { createFairCalendar, isConference, type FairEvent } from './fairCalendar'
import { BOOTH_QUESTIONS, CONFERENCE, FAIR, question } from './fairs'
import { guestsOf, seatsOf } from './guests'
import { mayInvite } from './invitations'
import { masked, type Person } from './people'
import { ticketKinds, ticketOf } from './tickets'
import { DAY, dateText, timeText } from './time'
import { topicCategories } from './topics'

/** Where the events take place. */
const PLACES: Record<number, [latitude: number, longitude: number]> = {
  22611: [30.045, 121.15],
  22612: [22.944, 113.665],
  22613: [34.77, 113.72],
  22614: [28.65, 121.262],
  22615: [30.878, 104.251],
  22619: [31.268, 120.73],
  22620: [39.858, 116.286],
}

const EVERY_YEAR = 871
/**
 * Only the product ids in this list get zhzk 1; every other event gets 0.
 */
const HAS_MAGAZINE = [FAIR.product_id]
/** Pages that the organisers have laid out themselves. */
const LAID_OUT = { list: 22611, pictures: 22620 }
/**
 * Caps both people lists of a record: the last six guests and the first six exhibitors with a
 * mer_id. The counts beside them aren't capped, so 40 guests give gz_count 40 and a gz_list of
 * guests 35 to 40.
 */
const SHOWN = 6

const shot = (number: number) => `<p><img src="${fairPicture(number)}" alt=""></p>`

/**
 * Label and value are the same text, so an answer can be read without looking up a code.
 * GUEST_QUESTIONS needs the key "label" here, whereas REGISTRATION takes "name" from choices.
 */
const options = (...labels: string[]) => labels.map((label) => ({ label, value: label }))

/** What a conference asks of its guests. */
const GUEST_QUESTIONS = [
  question('companyName', '公司名称', { labelHint: '印在胸卡上' }),
  question('name', '姓名'),
  question('phone', '手机号'),
  question('job', '职位', { require: false }),
  question('dinner', '是否参加晚宴', {
    key: 'radio',
    placeholder: '请选择是否参加晚宴',
    options: options('参加', '不参加'),
  }),
  question('topics', '感兴趣的议题', {
    key: 'checkbox',
    require: false,
    options: options('再生料闭环', '轻量化', '法规与认证', '数字化车间'),
  }),
  question('arrival', '到达方式', {
    key: 'select',
    require: false,
    placeholder: '请选择到达方式',
    options: options('自驾', '高铁', '飞机'),
  }),
]

/**
 * Since more is spread last, whatever a caller passes replaces the default, including the
 * placeholder made from the label: "联系方式" gives "请填写联系方式" unless another is given. The flags warn
 * and isAdd are texts, not booleans. The text 'false' counts as true in a plain condition, so they
 * have to be compared as text.
 */
const asked = (name: string, label: string, more: Partial<FormQuestion> = {}): FormQuestion => ({
  name,
  label,
  type: 'text',
  warn: 'true',
  value: '',
  placeholder: `请填写${label}`,
  ...more,
})
const choices = (...names: string[]) => names.map((name) => ({ name, value: name }))

/** What companies tell of the people whom they register, and then of themselves. */
const REGISTRATION: FormQuestion[][] = [
  [
    asked('company_name', '公司名称', { type: 'click', placeholder: '请选择公司名称' }),
    asked('name', '参会人姓名', { labelHint: '印在胸卡上', isAdd: 'true' }),
    asked('phone', '联系方式', { isAdd: 'true' }),
    asked('job', '职位', { warn: 'false', isAdd: 'true' }),
    asked('dinner', '晚宴', {
      type: 'radio',
      placeholder: '请选择是否参加晚宴',
      isAdd: 'true',
      option: choices('参加', '不参加'),
    }),
  ],
  [
    asked('topics', '希望讨论的话题', {
      type: 'checkbox',
      warn: 'false',
      option: choices('再生料闭环', '轻量化', '法规与认证', '数字化车间'),
    }),
    asked('arrival', '到达方式', {
      type: 'select',
      placeholder: '请选择到达方式',
      option: choices('自驾', '高铁', '飞机'),
    }),
    asked('logo', '公司标志', { type: 'image', warn: 'false', labelHint: '用于会刊和签到墙' }),
    asked('remark', '其他需要', { type: 'textarea', warn: 'false' }),
  ],
]

/**
 * Keyed by the event's label. Both programme and fairRecord look a label up without a fallback, so
 * an event whose label has no entry here makes them throw. The order within a row matters too: it
 * is read by position, and joined with "|" for the session picture, so no text may contain that
 * sign itself.
 */
const SESSIONS: Record<string, [time: string, title: string, place: string][]> = {
  [FAIR.label]: [
    ['09:30', '开幕与新机首发', '登录大厅 主舞台'],
    ['10:30', '注塑节能实测', 'N1 注塑馆 演示区'],
    ['13:30', '再生料采购对接', '会议中心 二楼'],
    ['15:00', '模具诊所', 'N1 注塑馆 中央舞台'],
    ['16:30', '展商之夜', '登录大厅'],
  ],
  [CONFERENCE]: [
    ['09:00', '开场：一吨回料的去向', '主会场'],
    ['10:30', '食品级再生料的三道关', '主会场'],
    ['14:00', '圆桌：谁来付绿色溢价', '主会场'],
    ['16:00', '参观示范线', '集合点 南门'],
  ],
}

/**
 * The texts go into the HTML as they are, so SESSIONS must hold text that is valid there. Rows
 * keep the order of the table, which is why that has to be by time.
 */
const programme = (label: string) =>
  `<h3>每日安排</h3>${SESSIONS[label]!.map(([time, title, place]) => `<p><strong>${time}</strong>　${title}<br>${place}</p>`).join('')}`

function textsOf({ store_name, label }: FairEvent, gathering: string) {
  const isTalk = label === CONFERENCE
  return {
    rc_content: programme(label),
    gaikuang_content: isTalk
      ? `<p>${store_name}请来二十位一线的工艺负责人，把配方、能耗和良率摆到桌面上谈。</p>${shot(3)}<p>每场留三分之一时间提问，会后可下载讲稿。</p>`
      : `<p>${store_name}汇集主机、辅机、模具、原料和制品的源头工厂，现场开机、现场试料。</p>${shot(1)}<p>带上您的料和图纸，当场算周期、算能耗、算价钱。</p>`,
    pingmian_content: `<p>会场在${gathering}，签到台设在一楼大厅。</p>${shot(4)}`,
    zhinan_content: isTalk
      ? '<p>地铁 9 号线松江大学城站 3 号口出，步行八分钟。自驾请停 P1 停车场，凭胸卡免费两小时。</p>'
      : '',
    xvzhi_content: isTalk
      ? '<p>一人一票，凭二维码签到。请在开场前十五分钟入座，会议期间请将手机调至静音。</p>'
      : '<p>布展在开展前两天进行，请凭施工证入场。特装展位须提前二十天提交图纸。</p><p>撤展从最后一天 15:00 开始。</p>',
    wy_content: isTalk ? '<p>晚宴 18:30 在二楼宴会厅开席，请按桌号入座。</p>' : '',
    tc_content: `<p>P1 停车场有一千二百个车位，出场前出示此码，两小时内免费。</p><p><img src="/pictures/qr.svg?text=VELTORA-PARK" alt="停车码"></p>`,
  }
}

const layoutPicture = (name: string) => `/pictures/layout/${name}.svg`
const sign = (name: string) => `/pictures/sign/${name}.svg`

/**
 * The order here is the order of the buttons on the page. Some types bring a field of their own:
 * richText its richText_content, webview a url, page an appurl. The colour defaults are added in
 * layouts before the tile is spread, so a tile that sets one of them keeps its own.
 */
const TILES: LayoutButton[] = [
  { type: 'bm', title: '观众登记', image: layoutPicture('tickets'), is_danhang: 1 },
  { type: 'gk', title: '展会概况', subTitle: '规模与亮点', image: sign('about') },
  { type: 'lc', title: '日程指南', subTitle: '每日安排', image: sign('time') },
  { type: 'chmd', title: '参展名单', subTitle: '展商与展位', image: sign('people') },
  {
    type: 'buyBooth',
    title: '选购展位',
    subTitle: '早鸟价',
    image: sign('booth'),
    tuijian_words: '热销',
    color: '#E63C39',
  },
  { type: 'multipleBuy', title: '贵宾观众', subTitle: '含午餐和会刊', image: sign('people'), url: '2' },
  { type: 'exhibitorSearch', title: '展商位置', subTitle: '一搜就到', image: sign('scan') },
  { type: 'exhibitsList', title: '展品', subTitle: '新机新料', image: sign('goods') },
  { type: 'conferenceList', title: '同期会议', subTitle: '两场论坛', image: sign('seat') },
  { type: 'yxc', title: '照片直播', subTitle: '现场花絮', image: sign('film'), tuijian_words: 'HOT', color: '#FE6727' },
  { type: 'qd', title: '签到', subTitle: '我的二维码', image: sign('scan') },
  { type: 'zwcx', title: '座位查询', subTitle: '论坛与晚宴', image: sign('seat') },
  { type: 'cj', title: '抽奖', subTitle: '每天三轮', image: sign('gift') },
  { type: 'xczb', title: '小程序直播', subTitle: '在微信里看', image: sign('film') },
  { type: 'park', title: '停车码', subTitle: '两小时免费', image: sign('about') },
  {
    type: 'richText',
    title: '展期服务',
    subTitle: '物流与餐饮',
    image: sign('about'),
    richText_content: '<p>展品物流、叉车、餐饮和翻译都在登录大厅的服务台预约。</p>',
  },
  { type: 'webview', title: '主办方官网', image: sign('web'), url: 'https://example.com/' },
  { type: 'page', title: '更多展会', image: sign('time'), appurl: '/pages/activityHistoryZh/index' },
]

/**
 * Having an entry here does more than supply page_arr: it also sets is_page to 1 and turns round
 * the order of new_menpiao_sku. In the second layout, types, titles and pictures belong together
 * by position: "lc" is at place 1, so it gets "日程指南" and half2. Keep both arrays in the same order
 * when changing one.
 */
const layouts: Record<number, FairLayout> = {
  [LAID_OUT.list]: {
    background_color: '#1f6f8b',
    image1: layoutPicture('banner'),
    image2: layoutPicture('way'),
    image3: layoutPicture('park'),
    image4: layoutPicture('foot'),
    url1: '1',
    name1: '通讯录',
    button_list: TILES.map((tile) => ({ beijing_color: '', word_color: '', word_color2: '#999999', ...tile })),
  },
  [LAID_OUT.pictures]: {
    background_color: '#eef',
    image1: layoutPicture('conference'),
    is_hengban: 1,
    button_list: ['gk', 'lc', 'zwcx', 'qd'].map((type, place) => ({
      type,
      image: layoutPicture(`half${place + 1}`),
      title: ['会议概况', '日程指南', '座位查询', '现场签到'][place]!,
    })),
  },
}

/** Only who has a ticket has a seat. */
const NO_SEAT = { name: '', zuowei_no: '' }

/** A fair or a conference as its own page gets it. */
export function fairRecord(world: World, event: FairEvent, person?: Person): Fair {
  // This product belongs to the event and gives the region and the registration times. Its zh_data
  // must be present, as it is read below without a check.
  const { product_id, label, start, end, image, store_name, product } = event
  const isTalk = isConference(event)
  // world.fairs is keyed by label, and several events can share one. Without the check of the id
  // they would all show the same venue. For the others own stays undefined, and each field that
  // uses it falls back to the event's own data or an empty text.
  const own = product_id === FAIR.product_id || product_id === 22603 ? world.fairs[label] : undefined
  // Splits at spaces: "A B" gives region A and hall B, and further words are dropped. With a
  // single word the hall becomes that word too, because a default may use a variable destructured
  // before it.
  const [region = '', hall = region] = product.send_region.split(' ')
  // Used only where own has no coordinates. An event without an entry in PLACES gets empty texts
  // instead of numbers.
  const [latitude, longitude] = PLACES[product_id] ?? ['', '']
  const kinds = ticketKinds(world, event)
  // The order counts: gz_list takes its guests from the end of this list.
  const guests = guestsOf(world, event)
  const exhibitors = boothRowsOf(world, event, person)
  const highlights = world.highlights.filter((highlight) => highlight.product_id === product_id)
  const ticket = ticketOf(world, event, person)
  // A ticket can list several people, but the QR code and the seat are those of the first. Without
  // a ticket this is undefined, which leads to an empty code and NO_SEAT.
  const holder = ticket?.gz_list[0]
  // The seat is looked up by the holder's name, so that name has to match the one among the
  // guests. Fairs have no seats, even for somebody with a ticket.
  const [seat, dinner] = isTalk && holder ? seatsOf(guests, holder.czs_name) : [NO_SEAT, NO_SEAT]
  // A room depends on having a seat. The remainder by 7 plus 6 gives 6 to 12, and 18 is appended
  // as text: 22603 leaves 0, hence "618". The period in ruzhu_time hangs on this number as well
  // and stays empty without it.
  const room = seat.zuowei_no ? { name: seat.name, zuowei_no: `${(product_id % 7) + 6}18` } : NO_SEAT
  const seats: GuestSeats = { info1: seat, info2: dinner, info3: room }
  // Takes the first entry of the first kind without comparing prices, so the order from
  // ticketKinds decides. A conference therefore needs at least one kind with at least one entry.
  const cheapest = isTalk ? kinds[0]!.list[0]!.price : '0.00'
  const isExhibitor = isExhibitorAt(world, event, person)
  // Undefined for events without a layout, which then keep the tickets in their given order. Where
  // it is set, the kinds are copied before being reversed: reverse works in place, and menpiao_sku
  // reads the same array afterwards.
  const layout = layouts[product_id]
  // True for a single product id, not for fairs in general. It brings the hall plans and the booth
  // price of 12800.00, which takes precedence over the ticket price.
  const sellsBooths = product_id === FAIR.product_id
  // Phone numbers pass through masked here, as they do for exhibitors below, because these lists
  // go to whoever opens the page.
  const buyer = (guest: (typeof guests)[number]): FairGuest => ({
    product_id,
    czs_avatar: guest.avatar,
    czs_name: guest.name,
    phone: masked(guest.phone),
    company_name: guest.company,
    cate_name: guest.cate_name.replace(',', '、'),
  })
  // Rows without a mer_id count in czs_count but aren't listed: nine rows with two such give a
  // count of 9 and six of the remaining seven shown. The first store also supplies czs_avatar and
  // svg_id, which are empty if there is none.
  const stores = exhibitors.filter(({ mer_id }) => mer_id)
  // Pictures vary with the id yet stay the same from call to call: 22611 leaves 1 by 10, so
  // pictures 3, 6 and 9 follow the event's own image. Odd ids have no video. The mer_id comes from
  // product 22603 or 22602, which must exist in the world. Only fairs list conferences, at most
  // two, and only those that start after world.now(), so the result changes as that clock moves
  // on.
  return {
    product_id,
    mer_id: world.products.find((product) => product.product_id === (isTalk ? 22603 : 22602))!.mer_id,
    store_name,
    product: {
      sys_labels: label,
      slider_image: [image, ...[2, 5, 8].map((number) => fairPicture(number + (product_id % 10)))],
      video_link: product_id % 2 ? '' : sampleVideo,
      video_first_url: product_id % 2 ? '' : fairPicture(3),
      price: sellsBooths ? '12800.00' : cheapest,
      sales: isTalk ? guests.length : 0,
      content: textsOf(event, hall).gaikuang_content,
    },
    default_background: [1, 4, 6].map((number) => fairPicture(number + (product_id % 5))),
    is_page: layout ? 1 : 0,
    page_arr: layout,
    zhanhui_name: store_name,
    zhanhui_name_en: own?.zhanhui_name_en ?? '',
    zhouqi_id: EVERY_YEAR,
    kz_start_time: timeText(start),
    kz_end_time: timeText(end),
    kg_start_time: '09:00:00',
    kg_end_time: '17:00:00',
    xg_start_time: product.zh_data!.xg_start_time,
    xg_end_time: product.zh_data!.xg_end_time,
    bm_start_time: product.zh_data!.bm_start_time,
    bm_end_time: product.zh_data!.bm_end_time,
    zgmc: own?.zgmc ?? hall,
    zgdz: own?.zgdz ?? product.send_region,
    latitude: own?.latitude ?? latitude!,
    longitude: own?.longitude ?? longitude!,
    pingmian_image2: sellsBooths ? ['all', 'N1', 'N2', 'N3'].map((name) => `/pictures/plan/${name}.svg`) : [],
    pingmian_image: sellsBooths ? '/pictures/plan/all.svg' : `/pictures/venue/${product_id}.svg`,
    svg_url: sellsBooths ? '/uploads/plan/all.json' : '',
    zh_sku: sellsBooths ? [1] : [],
    rc: SESSIONS[label]!.map((session, place) => ({
      image: `/pictures/session/${place + 1}.svg?${new URLSearchParams({ text: session.join('|') })}`,
      url: `/pagepublic/titbits/titbitListInfo/index?id=${product_id}&title=${encodeURIComponent(store_name)}`,
    })),
    ...textsOf(event, hall),
    // Pages that the organisers have laid out register visitors for the last kind that admits them: the free one.
    new_menpiao_sku: layout ? [...kinds].reverse() : kinds,
    menpiao_sku: kinds.flatMap(({ list }) => list),
    extend: isTalk ? GUEST_QUESTIONS : BOOTH_QUESTIONS,
    form2: REGISTRATION,
    is_join: ticket ? 1 : 0,
    is_czs: isExhibitor ? 1 : 0,
    can_yq: mayInvite(world, event, person) ? 1 : 0,
    qrcode: holder?.qrcode ?? '',
    zuowei_info: seats,
    ruzhu_time: room.zuowei_no && `${dateText(start - DAY)} 14:00 至 ${dateText(end + DAY)} 12:00`,
    zbdw: [{ company: '上海塑展会议服务有限公司', phone: '021 5780 6622', linker: '周敏' }],
    xbdw: isTalk ? [] : [{ company: '华东塑料机械协会', phone: '021 6233 0915', linker: '何平' }],
    gz_count: guests.length,
    gz_list: guests.slice(-SHOWN).map(buyer),
    czs_count: exhibitors.length,
    czs_list: stores.slice(0, SHOWN).map((row) => ({
      product_id,
      czs_avatar: row.czs_avatar,
      czs_name: row.czs_name,
      phone: masked(row.phone),
      company_name: row.czs_name,
      cate_name: row.cate_name,
    })),
    czs_avatar: stores[0]?.czs_avatar ?? '',
    svg_id: stores[0]?.svg_id ?? '',
    zhzk: HAS_MAGAZINE.includes(product_id) ? 1 : 0,
    cate_names: merchantCategories.slice(0, 8).map(({ category_name }, place) => ({
      cate_name: category_name,
      pic: categoryPicture(place + 1),
      store_category_id: place + 1,
    })),
    huiyi_list: isTalk
      ? []
      : createFairCalendar(world.now())
          .filter((other) => isConference(other) && other.start > world.now())
          .slice(0, 2)
          .map((other) => ({
            product_id: other.product_id,
            image: other.image,
            zhanhui_name: other.store_name,
            kz_start_time: timeText(other.start),
            kz_end_time: timeText(other.end),
          })),
    choujiang_id: 1,
    huaxv_image: highlights[0]?.thumb_image ?? fairPicture(6),
    huaxv_count: highlights.length,
    tksm: '开展前三天可全额退票，之后不退。',
    tpmzsm: '因不可抗力延期时，门票自动转到新的日期。',
    kpsm: '付款后可在订单里申请电子发票，三个工作日内开出。',
    hxsm: '现场出示二维码核销，每码限用一次。',
    fysm: '门票含场内活动，不含住宿和往返交通。',
    cover: image,
    notice: '<p>请填写真实信息，胸卡按登记的姓名和公司打印，现场不能修改。</p>',
  }
}

/** The themes under which people write about such events. */
export function reviewTopics({ posts }: World): ReviewTopic[] {
  // Found by its name, so renaming this category among the topics without changing the text here
  // makes the call throw.
  const { children } = topicCategories.find(({ cate_name }) => cate_name === '展会现场')!
  // Views are added up anew on each call from the posts of the topic: visits of 120 and 30 give
  // 150, and a topic without posts gives 0. Pictures go by position, from number 4 on, so
  // reordering the topics changes which picture each one gets.
  return children.map(({ topic_id, topic_name }, place) => ({
    topic_id,
    topic_name,
    pic: fairPicture(place + 4),
    count_view: posts.filter((post) => post.topic_id === topic_id).reduce((sum, { visit }) => sum + visit, 0),
  }))
}
