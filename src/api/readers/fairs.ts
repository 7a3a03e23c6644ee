/*
 * Fills the gaps in records of fairs: the fair itself, its tickets and forms, its exhibitors,
 * guests, seats and contacts. Small patterns such as seat, ticket and question are put together
 * into the large ones, so they must be declared first: a const cannot be read before its line has
 * run. Lists of people come as books sorted by letter, and readBook turns a reader of one row into
 * a reader of such a book.
 */
import type { MerchantRow } from '../records/company'
import type {
  CategoryCount,
  ContactPerson,
  ExhibitorDetail,
  ExhibitorRow,
  Fair,
  FairExhibit,
  FairGuest,
  FairLayout,
  GuestRow,
  LetterBook,
  ReviewTopic,
  SeatRecord,
  ServiceContact,
  Ticket,
} from '../records/fair'
import type { FormQuestion } from '../records/form'
import { fill, optional, rowsOf, type Empty } from './fill'
import { post } from './posts'

// What the records of fairs and their exhibitors hold where the server says nothing.

const seat = { name: '', zuowei_no: '' }
/**
 * Used for both gz_list and czs_list of a fair.
 */
const guest: Empty<FairGuest> = { czs_avatar: '', czs_name: '', phone: '', company_name: '', cate_name: '' }
/**
 * num starts at 1 while stock starts at 0, so a ticket with neither reads as one piece with none
 * left.
 */
const ticket: Empty<Ticket> = {
  unique: '',
  tag: '',
  zhanwei_type: '',
  zhanwei_type2: '',
  price: '0.00',
  ot_price: '0.00',
  stock: 0,
  num: 1,
  svg_id: '',
}
/**
 * Apart from name, each field is optional: what a question does not say stays absent, and code
 * that uses it has to allow for undefined.
 */
const question: Empty<FormQuestion> = {
  name: '',
  title: optional(''),
  label: optional(''),
  labelHint: optional(''),
  placeholder: optional(''),
  key: optional(''),
  type: optional(''),
  require: optional(false),
  warn: optional(false),
  options: optional([{ label: '', value: '' }]),
  option: optional([{ name: '', value: '' }]),
  txtHint: optional(''),
  isAdd: optional(''),
}
/**
 * A fair has a layout only if the server sends page_arr. Once there is one, its missing texts are
 * blank and its button_list is at least an empty list.
 */
const layout: Empty<FairLayout> = {
  background_color: '',
  image1: '',
  image2: '',
  image3: '',
  image4: '',
  image_middle: '',
  url1: '',
  name1: '',
  is_hengban: 0,
  button_list: [
    {
      type: '',
      title: '',
      subTitle: '',
      image: '',
      is_danhang: 0,
      beijing_color: '',
      word_color: '',
      word_color2: '',
      tuijian_words: '',
      color: '',
      url: '',
      appurl: '',
      richText_content: '',
    },
  ],
}
/**
 * One ticket pattern serves both menpiao_sku and the list inside each group of new_menpiao_sku,
 * and one question pattern serves extend and form2. The latter is a list of lists, hence the
 * double brackets. With rows of one pattern here, a fair without tickets still reads as having an
 * empty list, not one blank ticket.
 */
const fair: Empty<Fair> = {
  store_name: '',
  product: {
    sys_labels: '',
    slider_image: [],
    video_link: '',
    video_first_url: '',
    price: '0.00',
    sales: 0,
    content: '',
  },
  default_background: [],
  is_page: 0,
  zhanhui_name: '',
  zhanhui_name_en: '',
  zhouqi_id: 0,
  zgmc: '',
  zgdz: '',
  latitude: '',
  longitude: '',
  kz_start_time: '',
  kz_end_time: '',
  kg_start_time: '',
  kg_end_time: '',
  xg_start_time: '',
  xg_end_time: '',
  bm_start_time: '',
  bm_end_time: '',
  pingmian_image2: [],
  pingmian_image: '',
  svg_url: '',
  zh_sku: [],
  rc: [{ image: '', url: '' }],
  rc_content: '',
  gaikuang_content: '',
  pingmian_content: '',
  zhinan_content: '',
  xvzhi_content: '',
  wy_content: '',
  tc_content: '',
  menpiao_sku: [ticket],
  extend: [question],
  form2: [[question]],
  new_menpiao_sku: [{ image: '', tag: '', desc: '', stock: 0, svg_id: '', fenlei_id: 0, list: [ticket] }],
  is_join: 0,
  is_czs: 0,
  can_yq: 0,
  qrcode: '',
  ruzhu_time: '',
  czs_avatar: '',
  svg_id: '',
  zhzk: 0,
  zuowei_info: { info1: seat, info2: seat, info3: seat },
  zbdw: [{ company: '', phone: '', linker: '' }],
  xbdw: [{ company: '', phone: '', linker: '' }],
  gz_count: 0,
  gz_list: [guest],
  czs_count: 0,
  czs_list: [guest],
  cate_names: [{ cate_name: '', pic: '' }],
  huiyi_list: [{ image: '', zhanhui_name: '', kz_start_time: '', kz_end_time: '' }],
  huaxv_image: '',
  huaxv_count: 0,
  tksm: '',
  tpmzsm: '',
  kpsm: '',
  hxsm: '',
  fysm: '',
  cover: '',
  notice: '',
  page_arr: optional(layout),
}
/**
 * Someone without a first letter is put under '#', so that there is a heading to show.
 */
const exhibitorRow: Empty<ExhibitorRow> = {
  czs_avatar: '',
  czs_name: '',
  cate_name: '',
  first_zimu: '#',
  sku: '',
  svg_id: '',
  area_no: 0,
  phone: '',
  mer_id: 0,
  is_platform: 0,
  is_care: 0,
  is_not_redirect: 0,
}
/**
 * Keeps the same '#' as exhibitors, so both kinds of book use one heading for names without a
 * letter.
 */
const guestRow: Empty<GuestRow> = {
  czs_avatar: '',
  linker: '',
  job: '',
  phone: '',
  company_name: '',
  cate_name: '',
  first_zimu: '#',
  mer_id: 0,
  is_care: 0,
}
const seats: Empty<SeatRecord> = { info1: seat, info2: seat, info1_image: '', info2_image: '' }
const service: Empty<ServiceContact> = { avatar: '', nickname: '', mer_name: '', phone: '', phone_num: 0 }
const contact: Empty<ContactPerson> = {
  company_name: '',
  company_name_en: '',
  linker: '',
  linker_en: '',
  phone: '',
  job: '',
  email: '',
}
const exhibit: Empty<FairExhibit> = {
  image: '',
  image2: [],
  store_name: '',
  desc: '',
  price: '',
  is_yijia: 0,
  video: '',
  video_first_url: '',
  content: '',
  czs_name: '',
}
/**
 * Here is_care is a boolean, but in ExhibitorRow it is a number. Its posts sit one level down, in
 * community_list.list.
 */
const exhibitor: Empty<ExhibitorDetail> = {
  zhanhui_name: '',
  zhanwei_no: '',
  area_no: 0,
  mer_id: 0,
  mer_name: '',
  mer_address: '',
  lat: '',
  long: '',
  mer_xiangce: [],
  video1: '',
  video_first_image1: '',
  cate_name: '',
  phone: '',
  is_care: false,
  browse: 0,
  about_us: '',
  zhanpin_list: [exhibit],
  community_list: { list: [post] },
}

/**
 * A topic without a picture shows the local placeholder.
 */
export const readReviewTopic = (row: ReviewTopic) =>
  fill(row, { topic_name: '', pic: '/static/missing.svg', count_view: 0 })
export const readCategoryCount = (row: CategoryCount) => fill(row, { cate_name: '', czs_count: 0 })
export const readJoined = (row: Pick<MerchantRow, 'mer_name' | 'mer_avatar'>) =>
  fill(row, { mer_name: '', mer_avatar: '' })
export const readFair = (record: Fair) => fill(record, fair)
export const readExhibitorRow = (row: ExhibitorRow) => fill(row, exhibitorRow)
export const readSeats = (record: SeatRecord) => fill(record, seats)
export const readService = (row: ServiceContact) => fill(row, service)
export const readContact = (row: ContactPerson) => fill(row, contact)
export const readExhibit = (row: FairExhibit) => fill(row, exhibit)
export const readExhibitor = (record: ExhibitorDetail) => fill(record, exhibitor)

/**
 * Takes the reader of one row and gives back a reader of a whole book. It rebuilds list letter by
 * letter: { A: [x, y], B: [z] } keeps its keys and their order, and x, y and z each pass through
 * read, as do the rows of command_list. A missing list becomes an empty record and a missing count
 * 0. The rows of category_count are not filled, and the book itself must not be null.
 */
const readBook =
  <Row>(read: (row: Row) => Row) =>
  (book: LetterBook<Row>): LetterBook<Row> => ({
    count: book.count ?? 0,
    category_count: rowsOf(book.category_count),
    command_list: rowsOf(book.command_list).map(read),
    list: Object.fromEntries(Object.entries(book.list ?? {}).map(([letter, rows]) => [letter, rowsOf(rows).map(read)])),
  })
/**
 * Built once when the module loads, so readExhibitorRow has to be declared above.
 */
export const readExhibitors = readBook(readExhibitorRow)
export const readGuests = readBook((row: GuestRow) => fill(row, guestRow))
