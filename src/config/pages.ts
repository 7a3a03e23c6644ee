/** How a page's window looks and behaves. What a page leaves out, the app's own window record gives. */
export interface WindowStyle {
  navigationStyle?: 'custom' | 'default'
  navigationBarTitleText: string
  backgroundColorTop?: string
  backgroundColorBottom?: string
  background?: string
  backgroundColor?: string
  bounce?: 'none'
  titleNView?: false
  animationType?: 'fade-in'
  animationDuration?: number
}

export interface PageEntry<Path extends string = string> {
  path: Path
  meta: {
    isQuit?: true
    isTabBar?: true
    /**
     * It trusts an identity, a price or a right from its query, says that something is done, or answers the page that
     * opened it. So only the app's own pages lead there, and no link, scanned code, notice or address.
     */
    isInner?: true
  }
  window: WindowStyle
}

const overScroll = { backgroundColorTop: '#F8F8F8', backgroundColorBottom: '#F8F8F8' }
/** The page draws its own bar. */
const ordinary: WindowStyle = { navigationStyle: 'custom', navigationBarTitleText: '', ...overScroll }
const grey: WindowStyle = { ...ordinary, background: '#F8F8F8' }
/** Does not give at its edges. */
const still: WindowStyle = { ...ordinary, bounce: 'none' }
/** The page below stays visible through it. */
const popup: WindowStyle = {
  navigationStyle: 'custom',
  navigationBarTitleText: '',
  backgroundColor: 'transparent',
  background: 'transparent',
  bounce: 'none',
  titleNView: false,
  animationType: 'fade-in',
  animationDuration: 150,
}

const page = <const Path extends string>(path: Path, window = ordinary): PageEntry<Path> => ({ path, meta: {}, window })
const inner = <const Path extends string>(path: Path, window = ordinary): PageEntry<Path> => ({
  path,
  meta: { isInner: true },
  window,
})
const tab = <const Path extends string>(path: Path): PageEntry<Path> => ({
  path,
  meta: { isQuit: true, isTabBar: true },
  window: ordinary,
})

/** Every page of the app, beside it what it shows in its bar or is. */
// prettier-ignore
export const pages = [
  tab('/pages/index/index'), // home tab
  inner('/pages/red-envelope/index', popup), // red-envelope popup
  page('/pages/corporate-members-popup/index', popup), // corporate-members popup
  page('/pages/version/index', { navigationStyle: 'custom', navigationBarTitleText: '塑料企业数字化营销升级之路' }), // version history
  inner('/pages/category/index', { navigationBarTitleText: '' }), // industry category picker, title from the opener
  inner('/pages/brand/result', { navigationBarTitleText: '审核结果通知' }), // brand application result
  page('/pages/brand/submit', { navigationStyle: 'custom', navigationBarTitleText: '' }), // brand application form
  page('/pages/zhpmt/index', still), // the exhibition's `store_name`; floor plan
  page('/pages/cityLocation/index'), // city picker, search field "搜索城市"
  page('/pages/cityLocation/locationSearch'), // city search
  page('/pages/firstStart/index', still), // first-start guide
  page('/pages/SplashAd/index', still), // splash advertisement
  tab('/pages/find/index'), // discovery tab
  tab('/pages/shop/index'), // mall tab
  page('/pages/cart/index'), // cart (not a tab)
  tab('/pages/mine/index'), // mine tab
  page('/pages/oneclicklogin/index'), // one-click sign-in, older form
  inner('/pages/bings/index'), // phone binding after WeChat or QQ sign-in
  page('/pages/codelogin/index'), // SMS-code sign-in, older form
  page('/pages/pwdlogin/index'), // password sign-in, older form
  page('/pages/password/index'), // set or reset the password
  page('/pages/normalLogin/normalLogin'), // code or password sign-in
  page('/pages/login/login'), // sign-in (one-click)
  page('/pages/webview/index', { ...ordinary, navigationStyle: 'default', navigationBarTitleText: 'Veltora' }), // web page, title from the query
  page('/pages/storeFind/index'), // store discovery
  page('/pages/activityZh/index'), // the topic's `title_o`; topic activity
  page('/pages/activityHistoryZh/index'), // "历届回顾"

  page('/pageMine/mine/index'), // store back-office home
  page('/pageMine/set/set', grey), // "账户设置"
  page('/pageMine/address/address'), // "管理我的地址薄"
  page('/pageMine/newaddress/newaddress'), // "编辑地址", "添加新的地址" or "地址详情"
  page('/pageMine/invoice/invoice'), // "我的发票夹"
  page('/pageMine/newinvoice/newinvoice'), // "编辑发票抬头", "添加发票抬头" or "发票抬头信息"
  page('/pageMine/invoiceRecord/index'), // "发票记录"
  page('/pageMine/invoiceDetail/index'), // "发票详情"
  page('/pageMine/storeApply/index'), // store application (its header reads "企业认证" or "填写信息")
  inner('/pageMine/storeApplyZh/index'), // "完善资料", fading in on scroll
  page('/pageMine/storeFinish/index'), // "装修店铺", fading in on scroll
  page('/pageMine/storeFinishEditor/index'), // "关于我们"
  page('/pageMine/storeVIPInfo/index'), // "《Veltora》会员申请表"
  page('/pageMine/storeMembersIntroduce/index'), // "企业会员权益"
  page('/pageMine/storeApplyRecord/index'), // "企业申请记录"
  inner('/pageMine/storecashier/index'), // "收银台"
  page('/pageMine/storeApplyHint/index'), // "申请提示"
  page('/pageMine/storeApplySuccess/index'), // "公司申请记录"
  page('/pageMine/integral/integralCenter/index'), // "积分中心"
  inner('/pageMine/integral/integralCashier/index'), // "收银台"
  page('/pageMine/integral/integralUse/index'), // "使用积分"
  page('/pageMine/integral/integralUseNext/index'), // "使用积分"
  page('/pageMine/integral/integralIndex/index'), // "使用积分"
  page('/pageMine/integral/integralRanking/index'), // "积分排名"
  page('/pageMine/integral/integralSignIn/index'), // "使用积分"
  page('/pageMine/integral/integralSignInList/index'), // "签到记录"
  page('/pageMine/member/vipUpdate/index'), // "SVIP权益"
  inner('/pageMine/member/vipcashier/index'), // "收银台"
  page('/pageMine/member/vipGoodsSearchList/index'), // VIP goods search
  page('/pageMine/member/vipRecord/index'), // "SVIP记录"
  inner('/pageMine/member/vipPaySuccess/index'), // "开通提示"
  page('/pageMine/money/moneyPay/index'), // "我的账户"
  page('/pageMine/money/moneyDetail/index', still), // "我的账户"
  inner('/pageMine/money/moneyCashier/index'), // "收银台"
  page('/pageMine/money/moneyPaySuccess/index'), // "充值详情"
  page('/pageMine/commission/commissionCenter/index'), // "分销中心"
  page('/pageMine/commission/commissionDetail/index'), // "佣金明细"
  page('/pageMine/commission/commissionOrder/index'), // "推广订单"
  page('/pageMine/commission/commissionStatistics/index'), // "推广人统计"
  page('/pageMine/commission/commissionRanking/index', still), // "佣金排行榜"
  page('/pageMine/commission/commissionMoneyDetail/index'), // "提现记录"
  page('/pageMine/commission/commissionMoneyExtract/index'), // "提现处理中心"
  page('/pageMine/commission/commissionLevel/index'), // "分销等级"
  page('/pageMine/commission/commissionRecruit/index'), // commission gift bags (button "分销说明")
  page('/pageMine/commission/commissionGoods/index'), // "推广商品"
  page('/pageMine/poster/posterCenter/index'), // "分享邀请海报"
  page('/pageMine/setting/userInfo/index'), // "账户资料"
  page('/pageMine/setting/feedback/index'), // "功能反馈"
  page('/pageMine/setting/aboutUs/index'), // "关于我们"
  page('/pageMine/setting/TCP/index'), // "协议与隐私政策"
  page('/pageMine/setting/general/index'), // "通用设置"
  page('/pageMine/setting/hobby/index'), // "通用设置"
  page('/pageMine/setting/interest/index'), // "我的内容偏好"
  page('/pageMine/userAgree/index'), // the agreement article's `title`
  page('/pageMine/userTryVip/index'), // "商铺入驻"
  page('/pageMine/message/messageCenter/index'), // "系统消息" or "建议反馈" by tab
  page('/pageMine/helpCenter/center/index'), // "帮助中心"
  page('/pageMine/helpCenter/searchList/index'), // help search
  page('/pageMine/helpCenter/cateoryList/index'), // "帮助中心"
  page('/pageMine/helpCenter/serve/index'), // "帮助中心"
  page('/pageMine/brokerage/brokerageApply/index'), // "申请成为城市合伙人"
  page('/pageMine/brokerage/brokerageApplyForm/index'), // "城市合伙人" or "申请成为城市合伙人"
  inner('/pageMine/brokerage/brokerageApplySuccess/index'), // "审核结果通知"
  page('/pageMine/brokerage/brokerageCourse/index'), // "教程"

  page('/pagePro/detail/index', grey), // product detail
  page('/pagePro/write/index', grey), // "确认订单"
  page('/pagePro/order/index', grey), // order list with search
  page('/pagePro/orderdetail/index', grey), // order detail
  page('/pagePro/parameter/index', grey), // "参数详情"
  page('/pagePro/cashier/index', grey), // "收银台"
  page('/pagePro/corporatePayment/index', grey), // "等待付款"
  page('/pagePro/collectGoodsList/index', grey), // "收藏/记录"
  page('/pagePro/videolist/index', grey), // video list (placeholder page)
  page('/pagePro/grouplist/index', grey), // group-buy list
  page('/pagePro/groupItemInfo/index', grey), // "一起拼团"
  page('/pagePro/groupSearch/index', grey), // group-buy search
  page('/pagePro/limitedlist/index', grey), // limited-time sale list
  page('/pagePro/limitedSearch/index', grey), // limited-time sale search
  page('/pagePro/labelList/index', grey), // label list
  page('/pagePro/labelZhList/index', grey), // label list, exhibition form
  page('/pagePro/labelSearch/index', grey), // label search
  page('/pagePro/seckilllist/index', grey), // flash-sale list
  page('/pagePro/seckilllistSearch/index', grey), // flash-sale search
  page('/pagePro/rankinglist/index', grey), // ranking list
  page('/pagePro/rankingSearch/index', grey), // ranking search
  page('/pagePro/refund/index', { ...grey, navigationBarTitleText: '退款申请' }), // heading "退款申请" or "退货退款申请"
  page('/pagePro/refundDetail/index', { ...grey, navigationBarTitleText: '退款详情' }), // heading "退款详情" or "退货退款详情"
  page('/pagePro/chooseaddress/index', grey), // "请选择地址"
  page('/pagePro/chooseinvoice/index', grey), // "我的发票夹"
  page('/pagePro/goods/index', grey), // "物流动态"
  page('/pagePro/evaluate/index', grey), // "商品评价"
  page('/pagePro/goodsCart/index', grey), // cart with a back button
  page('/pagePro/evaluateList/index', grey), // "全部评价（", count, "）"
  page('/pagePro/company/companyList/index', grey), // company directory
  page('/pagePro/company/companyGoodsSearchList/index', grey), // member-price goods list
  page('/pagePro/company/companyInfo/index', grey), // company home page
  page('/pagePro/company/companyInfoExhibitor/index', grey), // exhibitor home page
  page('/pagePro/company/companyQualifications/index', grey), // "公司证照"
  page('/pagePro/company/companyStoreInfo/index', grey), // store page
  page('/pagePro/company/SelectionFactory/index', grey), // "订阅记录"
  page('/pagePro/company/userFans/index', grey), // "我的粉丝"
  page('/pagePro/company/companyClassify/index', grey), // "分类"
  page('/pagePro/company/companyClassifySearchList/index', grey), // store goods by category
  page('/pagePro/company/companyGoodsAlbumList/index', grey), // "我的产品画册"
  page('/pagePro/company/companyGoodsAlbumInfo/index', grey), // "我的产品画册"
  page('/pagePro/company/companySearchList/index', grey), // company search results
  page('/pagePro/company/companySearch/index', grey), // company search
  page('/pagePro/company/companySearchResult/index', grey), // in-store search results
  page('/pagePro/company/companyInquiry/index', grey), // "我的客户询盘"
  page('/pagePro/company/companyInquiryUser/index', grey), // "我的商户邀请"
  page('/pagePro/qiugou/qiugouEdit/index', grey), // "编辑求购信息"
  page('/pagePro/qiugou/qiugouClass/index', grey), // "求购分类"
  page('/pagePro/qiugou/qiugouInfo/index', grey), // "求购详情"
  page('/pagePro/qiugou/qiugouList/index', grey), // "求购大厅"
  page('/pagePro/qiugou/qiugouMyList/index', grey), // "求购大厅"
  inner('/pagePro/qiugou/qiugouSuccess/index', grey), // "申请提示"
  page('/pagePro/qiugou/qiugouArticle/index', grey), // the article's `title_o`
  page('/pagePro/AD/ADInfo/index', grey), // "广告位详情"
  inner('/pagePro/AD/cashier/index', grey), // "收银台"
  page('/pagePro/AD/ADList/index', grey), // "购买记录"

  page('/pagepublic/search/index'), // search entry
  page('/pagepublic/result/index'), // search results
  page('/pagepublic/map/index'), // map point picker
  page('/pagepublic/updata/index'), // search (placeholder page)
  page('/pagepublic/video/index'), // "视频播放"
  page('/pagepublic/class/index'), // categories and brands
  page('/pagepublic/classSearch/index'), // category or brand search
  page('/pagepublic/note/index'), // note (empty page)
  page('/pagepublic/searchcon/index'), // goods search results
  page('/pagepublic/searchShop/index'), // merchant search
  page('/pagepublic/searchBrand/index'), // brand goods
  page('/pagepublic/rules/index', { ...overScroll, navigationBarTitleText: '' }), // rules web page, with the title "秒杀规则" for `type` 1
  page('/pagepublic/coupon/couponList/index', still), // "领券中心"
  page('/pagepublic/coupon/couponUserList/index', still), // "我的优惠券"
  page('/pagepublic/couponSearch/index'), // goods for a coupon
  page('/pagepublic/community/communityInfo/index'), // community post
  page('/pagepublic/community/communityReplyList/index'), // "评论列表(", count, ")"
  page('/pagepublic/community/communityArticleInfo/index'), // community article
  page('/pagepublic/community/communityUser/index'), // user's community page
  page('/pagepublic/community/userFollow/index'), // "我的关注"
  page('/pagepublic/community/userFans/index'), // "我的粉丝"
  page('/pagepublic/huiyi/index'), // "会议详情" or "展会详情"
  page('/pagepublic/huiyi/subPage/exhibitorList'), // exhibitor or attendee list, tabs in its bar
  page('/pagepublic/huiyi/subPage/seatInquiry'), // "座位查询"
  inner('/pagepublic/huiyi/subPage/buy'), // "登记报名"
  page('/pagepublic/huiyi/subPage/menpiaoBuy'), // "确认赞助信息" or "确认观众身份信息"
  page('/pagepublic/huiyi/subPage/addressBook'), // "通讯录"
  page('/pagepublic/huiyi/subPage/richText'), // heading handed in by the opener; rich-text section
  page('/pagepublic/huiyi/subPage/signIn'), // "签到"
  page('/pagepublic/huiyi/subPage/conferenceList'), // "会议列表"
  page('/pagepublic/documentDownloadList/index'), // "下载资料"
  page('/pagepublic/find/zhInfo/index'), // exhibition information
  inner('/pagepublic/find/zhHimt/index'), // heading handed in by the opener; notice
  page('/pagepublic/find/exhibitor/list', still), // "参会名单" or "参展商名单"
  page('/pagepublic/find/exhibitor/search'), // exhibitor search
  page('/pagepublic/find/zazhi/index'), // "杂志详情"
  page('/pagepublic/find/zzWrite/index'), // "确认订阅信息"
  inner('/pagepublic/find/zzDySuccess/index'), // "订阅提示"
  page('/pagepublic/find/zzRead/index', still), // magazine reader
  page('/pagepublic/find/classify/index'), // topic square
  page('/pagepublic/find/addFind/index'), // posting page, tabs in its bar
  page('/pagepublic/find/findGoods/index'), // goods picker for posts
  page('/pagepublic/find/zzRecord/index'), // "订阅记录"
  page('/pagepublic/find/zzDyDetail/index'), // "订阅详情"
  page('/pagepublic/find/zzOrderSendRecord/index'), // "物流动态"
  page('/pagepublic/find/parameter/index'), // "主办单位", "协办单位", "所属行业" or "参展展商" by `type`
  page('/pagepublic/find/search/index'), // feed search
  page('/pagepublic/find/searchResult/index'), // feed search results
  page('/pagepublic/chat/customer_list/chat'), // chat
  page('/pagepublic/chat/customer_list/index'), // "消息列表"
  page('/pagepublic/lottery/index'), // lottery
  page('/pagepublic/lotteryApply/index'), // lottery registration
  page('/pagepublic/lotteryPool/index'), // prize pool
  page('/pagepublic/exhibition/booth/index'), // booth detail
  page('/pagepublic/exhibition/buyInfo/index'), // "确认参展商信息"
  inner('/pagepublic/exhibition/menpiaoBuy/index'), // "确认赞助信息" or "确认观众身份信息"
  inner('/pagepublic/exhibition/touristList/list'), // visitor list, tabs in its bar
  page('/pagepublic/exhibition/receiveInvitation/list'), // "我收到的邀请(", count, ")"
  page('/pagepublic/exhibition/exhibitorCard/index'), // "展商证批量申请"
  page('/pagepublic/exhibition/exhibitorMyCard/index'), // "申请展商证"
  page('/pagepublic/exhibition/exhibitorMyCard/zhList'), // "展会列表"
  page('/pagepublic/exhibition/exhibitorMyCard/merList'), // "公司列表"
  page('/pagepublic/exhibition/exhibitorCardList/index'), // "展商证"
  page('/pagepublic/exhibition/personnelList/index'), // "从人才库中选择参展人员"
  page('/pagepublic/exhibition/myList/index'), // "我的展会"
  page('/pagepublic/exhibition/myList/search'), // my-exhibitions search
  page('/pagepublic/exhibition/informationRegister/index'), // "登记资料"
  page('/pagepublic/exhibition/exhibitorPassApplication/index'), // "展商证申请" or "登记资料"
  page('/pagepublic/exhibition/informationRegisterCompanyList/index'), // "公司列表"
  inner('/pagepublic/exhibition/informationRegisterSuccess/index'), // "提交成功"
  page('/pagepublic/exhibition/plan/index', still), // the exhibition's `store_name`; area plan
  page('/pagepublic/exhibition/company/index', still), // "展商信息"
  page('/pagepublic/exhibition/goods/goodsEdit', still), // "展品信息"
  page('/pagepublic/exhibition/companyGoods/index'), // "展品信息"
  page('/pagepublic/exhibition/exhibitorSearch/index'), // "查找展商位置"
  page('/pagepublic/exhibition/companyGoodsList/index'), // "展品列表"
  page('/pagepublic/exhibition/exhibitorUserRegistration/index'), // "展商证申请" or "登记资料"
  page('/pagepublic/titbits/titbitList/index'), // "展会视图花絮"
  page('/pagepublic/titbits/titbitListInfo/index'), // heading handed in by the opener; highlights
  page('/pagepublic/titbits/uploadList/index'), // "上传展会花絮列表"
  page('/pagepublic/deepseekQA/index'), // "deepseek问答"
  page('/pagepublic/contacts/contactsList/index'), // "联系人列表"
  page('/pagepublic/contacts/contactsInfo/index'), // "联系人信息"

  page('/pageAdmin/order/index'), // "数据中心"
  page('/pageAdmin/statistics/index'), // "交易额" or "订单数"
  page('/pageAdmin/statisticsVisitor/index'), // "访客数"
  page('/pageAdmin/userSearch/index'), // "意向大厅"
  page('/pageAdmin/statisticsEnquire/index'), // "询盘数"
  page('/pageAdmin/orderList/index'), // merchant order list with search
  page('/pageAdmin/orderDetail/index'), // the order's state ("待收货", "待付款", "待发货", "待评价", "已完成"), else "订单详情"
  page('/pageAdmin/orderDelivery/index'), // "订单发货"
  page('/pageAdmin/orderRefund/index'), // "退款订单"
  page('/pageAdmin/orderRefundDetail/index'), // the refund's state ("待审核", "审核未通过", "待退货", "待收货", "已退款")
  page('/pageAdmin/goods/goodsUpload/index'), // "修改商品信息" or "添加商品"
  page('/pageAdmin/goods/goodsUpload/addGoodDetils', still), // "商品详情"
  page('/pageAdmin/goods/goodsUpload/singleSpecification'), // "单规格"
  page('/pageAdmin/goods/goodsUpload/modifyPrice'), // "多规格"
  page('/pageAdmin/goods/goodsUpload/mulSpecification'), // "多规格管理"
  page('/pageAdmin/goods/goodsUpload/specificationProperties'), // "规格属性"
  page('/pageAdmin/goods/goodsUpload/freightTemplate'), // "运费模板"
  page('/pageAdmin/goods/goodsUpload/addFreightTemplate'), // "运费模板"
  page('/pageAdmin/goods/goodsOnSale/index'), // goods on sale with search
  page('/pageAdmin/clue/purchase/index'), // "加购线索"
  page('/pageAdmin/clue/visit/index'), // "历史浏览记录"
  page('/pageAdmin/clue/fans/index'), // "粉丝列表"
  page('/pageAdmin/clue/search/index'), // "搜索线索"
]

/** What can be opened: the pages of the table, and those that developers' tools and tests bring along. */
export type PagePath = (typeof pages)[number]['path'] | `/demo/${string}`
