/**
 * Whose each thing is that the app keeps on the phone: the phone's own, the user's, which goes with him and comes back, or
 * the session's, which ends with it. Users' phones hold these names already, so they stay.
 */
export const storedKeys = {
  android_consent: 'phone',
  has_read_privacy: 'phone',
  first_flag: 'phone',
  isFirstScan: 'phone',
  clockAhead: 'phone',
  readHehuoren: 'phone',
  locationObj: 'phone',
  globalConfig: 'phone',

  // Who has paid which order in the App Store.
  appleOrders: 'phone',

  // What has popped up today, or in this run.
  NoticeTimestamp: 'phone',
  SplashAd: 'phone',
  showActivityAd: 'phone',
  openActivityAdTime: 'phone',
  isShowRedEnvelope: 'phone',
  isShowNoticePopup: 'phone',
  isExhibitorPopup: 'phone',
  isBuyerListsPopup: 'phone',

  // What one page leaves for another.
  tabbarIndex: 'phone',

  token: 'session',
  userInfo: 'session',
  globalNoticeData: 'user',
  /** The red envelope on which he has been congratulated. */
  seenRedEnvelope: 'user',
  // Whose links have brought him here.
  bindSpreadUid: 'user',
  spread_uid: 'user',

  // What the tabs showed last, with whom he follows.
  pageIndex: 'session',
  pageFind: 'session',
  pageShop: 'session',

  // What he has searched for.
  historyKeyWord: 'user',
  companyHistoryKeyWord: 'user',
  exhibitorHistoryKeyWord: 'user',
  findHistoryKeyWord: 'user',
  ExhibitionMyListKeyWord: 'user',

  /** What has been sent without an answer yet: see `sendOnce`. */
  beingSent: 'user',

  // What he has written and not sent.
  draft: 'user',
  addGoodsFormData: 'user',
  addGoodsSecoundData: 'user',
  singleSpecification: 'user',
  attrValue: 'user',
  modifyPriceData: 'user',
  goodsDis: 'user',
  tryGoodsDetail: 'user',
  storeFormData: 'user',
  addZhGoodsFormData: 'user',
  goodsZhDis: 'user',

  /** What the user before has left: see `leaveThings`. */
  formerUser: 'phone',
} satisfies Record<string, 'phone' | 'user' | 'session'>

type Name = keyof typeof storedKeys
/** Some things are kept once for each product, whose number follows the name. */
export type StoredKey = Name | `${Name} ${string}`
