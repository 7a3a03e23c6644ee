export interface PageEntry<Path extends string = string> {
  path: Path
  meta: {
    /** What stands in the phone's own kind of bar. The others draw their bar themselves. */
    title?: string
    /** Its back key leaves the app. */
    isQuit?: true
    isTabBar?: true
    /**
     * It trusts an identity, a price or a right from its query, says that something is done, or answers the page that
     * opened it. So only the app's own pages lead there, and no link, scanned code, notice or address.
     */
    isInner?: true
    /** The page below stays visible through it. */
    isPopup?: true
    /** The page comes by itself, and not again when the phone has ended the app under it. */
    passes?: true
    /**
     * Where somebody signs in, pays, fills in a form, chooses a booth, writes or reads messages: no advertisement comes
     * here by itself.
     */
    isUndisturbed?: true
  }
}

type Marks = PageEntry['meta']

const undisturbed: Marks = { isUndisturbed: true }
const popup: Marks = { ...undisturbed, isPopup: true, passes: true }

interface Row<Path extends string, Keys extends string> extends PageEntry<Path> {
  /** What the page reads from its query, with a "?" behind what it can do without. */
  keys: Keys
}

const page = <const Path extends string, const Keys extends string = ''>(
  path: Path,
  keys = '' as Keys,
  meta: Marks = {},
): Row<Path, Keys> => ({ path, keys, meta })
const inner: typeof page = (path, keys, meta) => page(path, keys, { ...meta, isInner: true })
const tab = <const Path extends string>(path: Path): Row<Path, ''> => page(path, '', { isQuit: true, isTabBar: true })

/** Every page of the app, beside it what it shows in its bar or is. */
// prettier-ignore
export const pages = [
  tab('/pages/index/index'), // home tab
  inner('/pages/red-envelope/index', 'money?', popup), // red-envelope popup
  inner('/pages/corporate-members-popup/index', '', popup), // corporate-members popup
  page('/pages/version/index'), // version history
  inner('/pages/category/index', '', { ...undisturbed, title: '' }), // industry category picker, title from the opener
  inner('/pages/brand/result', '', { title: '审核结果通知' }), // brand application result
  page('/pages/brand/submit', '', undisturbed), // brand application form
  page('/pages/zhpmt/index', 'id svgId? area? isSelf?', undisturbed), // the exhibition's `store_name`; floor plan
  page('/pages/cityLocation/index'), // city picker, search field "搜索城市"
  page('/pages/cityLocation/locationSearch'), // city search
  page('/pages/firstStart/index', '', undisturbed), // first-start guide
  page('/pages/SplashAd/index', '', { ...undisturbed, passes: true }), // splash advertisement
  tab('/pages/find/index'), // discovery tab
  tab('/pages/shop/index'), // mall tab
  page('/pages/cart/index'), // cart (not a tab)
  tab('/pages/mine/index'), // mine tab
  page('/pages/oneclicklogin/index', '', undisturbed), // one-click sign-in, older form
  inner('/pages/bings/index', 'type? loaginPage?', undisturbed), // phone binding after WeChat or QQ sign-in
  page('/pages/codelogin/index', '', undisturbed), // SMS-code sign-in, older form
  page('/pages/pwdlogin/index', '', undisturbed), // password sign-in, older form
  page('/pages/password/index', '', undisturbed), // set or reset the password
  page('/pages/normalLogin/normalLogin', 'type? loaginPage?', undisturbed), // code or password sign-in
  page('/pages/login/login', 'loaginPage?', undisturbed), // sign-in (one-click)
  page('/pages/webview/index', 'url title? isForeign?', { title: 'Veltora' }), // web page, title from the query
  page('/pages/storeFind/index', 'tabbarIndex?'), // store discovery
  page('/pages/activityZh/index', 'id'), // the topic's `title_o`; topic activity
  page('/pages/activityHistoryZh/index'), // "历届回顾"

  page('/pageMine/mine/index'), // store back-office home
  page('/pageMine/set/set'), // "账户设置"
  page('/pageMine/address/address', '', undisturbed), // "管理我的地址薄"
  page('/pageMine/newaddress/newaddress', 'id? detail?', undisturbed), // "编辑地址", "添加新的地址" or "地址详情"
  page('/pageMine/invoice/invoice', '', undisturbed), // "我的发票夹"
  page('/pageMine/newinvoice/newinvoice', 'invoiceId? detail?', undisturbed), // "编辑发票抬头", "添加发票抬头" or "发票抬头信息"
  page('/pageMine/invoiceRecord/index'), // "发票记录"
  page('/pageMine/invoiceDetail/index', 'invoiceId'), // "发票详情"
  page('/pageMine/storeApply/index', 'type? id? isTry?', undisturbed), // store application (its header reads "企业认证" or "填写信息")
  inner('/pageMine/storeApplyZh/index', 'companyName? phone? czs_id? product_id?', undisturbed), // "完善资料", fading in on scroll
  page('/pageMine/storeFinish/index', 'merId type?', undisturbed), // "装修店铺", fading in on scroll
  page('/pageMine/storeFinishEditor/index', '', undisturbed), // "关于我们"
  page('/pageMine/storeVIPInfo/index', 'type? spread_uid?', undisturbed), // "《Veltora》会员申请表"
  page('/pageMine/storeMembersIntroduce/index', 'type?'), // "企业会员权益"
  page('/pageMine/storeApplyRecord/index'), // "企业申请记录"
  inner('/pageMine/storecashier/index', 'id price spread_uid?', undisturbed), // "收银台"
  page('/pageMine/storeApplyHint/index'), // "申请提示"
  page('/pageMine/storeApplySuccess/index', 'mer_intention_id'), // "公司申请记录"
  page('/pageMine/integral/integralCenter/index', 'tabIndex? type?'), // "积分中心"
  inner('/pageMine/integral/integralCashier/index', 'id price type?', undisturbed), // "收银台"
  page('/pageMine/integral/integralUse/index', '', undisturbed), // "使用积分"
  page('/pageMine/integral/integralUseNext/index', 'id', undisturbed), // "使用积分"
  page('/pageMine/integral/integralIndex/index'), // "使用积分"
  page('/pageMine/integral/integralRanking/index'), // "积分排名"
  page('/pageMine/integral/integralSignIn/index'), // "使用积分"
  page('/pageMine/integral/integralSignInList/index'), // "签到记录"
  page('/pageMine/member/vipUpdate/index', '', undisturbed), // "SVIP权益"
  inner('/pageMine/member/vipcashier/index', 'id', undisturbed), // "收银台"
  page('/pageMine/member/vipGoodsSearchList/index'), // VIP goods search
  page('/pageMine/member/vipRecord/index'), // "SVIP记录"
  inner('/pageMine/member/vipPaySuccess/index'), // "开通提示"
  page('/pageMine/money/moneyPay/index', 'type?', undisturbed), // "我的账户"
  page('/pageMine/money/moneyDetail/index', 'tabIndex?'), // "我的账户"
  inner('/pageMine/money/moneyCashier/index', 'id? price type?', undisturbed), // "收银台"
  page('/pageMine/money/moneyPaySuccess/index', 'id'), // "充值详情"
  page('/pageMine/commission/commissionCenter/index'), // "分销中心"
  page('/pageMine/commission/commissionDetail/index', 'tabIndex?'), // "佣金明细"
  page('/pageMine/commission/commissionOrder/index', 'tabIndex?'), // "推广订单"
  page('/pageMine/commission/commissionStatistics/index'), // "推广人统计"
  page('/pageMine/commission/commissionRanking/index'), // "佣金排行榜"
  page('/pageMine/commission/commissionMoneyDetail/index'), // "提现记录"
  page('/pageMine/commission/commissionMoneyExtract/index', 'type?', undisturbed), // "提现处理中心"
  page('/pageMine/commission/commissionLevel/index'), // "分销等级"
  page('/pageMine/commission/commissionRecruit/index'), // commission gift bags (button "分销说明")
  page('/pageMine/commission/commissionGoods/index'), // "推广商品"
  page('/pageMine/poster/posterCenter/index'), // "分享邀请海报"
  page('/pageMine/setting/userInfo/index', '', undisturbed), // "账户资料"
  page('/pageMine/setting/feedback/index', '', undisturbed), // "功能反馈"
  page('/pageMine/setting/aboutUs/index'), // "关于我们"
  page('/pageMine/setting/TCP/index'), // "协议与隐私政策"
  page('/pageMine/setting/general/index'), // "通用设置"
  page('/pageMine/setting/hobby/index', '', undisturbed), // "通用设置"
  page('/pageMine/setting/interest/index', 'type? source? loaginPage?', undisturbed), // "我的内容偏好"
  page('/pageMine/userAgree/index', 'id?'), // the agreement article's `title`
  page('/pageMine/userTryVip/index', 'uid?', undisturbed), // "商铺入驻"
  page('/pageMine/message/messageCenter/index', 'index?', undisturbed), // "系统消息" or "建议反馈" by tab
  page('/pageMine/helpCenter/center/index'), // "帮助中心"
  page('/pageMine/helpCenter/searchList/index'), // help search
  page('/pageMine/helpCenter/cateoryList/index', 'cateoryId?'), // "帮助中心"
  page('/pageMine/helpCenter/serve/index', '', undisturbed), // "帮助中心"
  page('/pageMine/brokerage/brokerageApply/index', '', undisturbed), // "申请成为城市合伙人"
  page('/pageMine/brokerage/brokerageApplyForm/index', 'uid?', undisturbed), // "城市合伙人" or "申请成为城市合伙人"
  inner('/pageMine/brokerage/brokerageApplySuccess/index'), // "审核结果通知"
  page('/pageMine/brokerage/brokerageCourse/index'), // "教程"

  page('/pagePro/detail/index', 'id type? product_id? spread_uid?'), // product detail
  page('/pagePro/write/index', 'cart_id type?', undisturbed), // "确认订单"
  page('/pagePro/order/index', 'type?'), // order list with search
  page('/pagePro/orderdetail/index', 'order_id payType?'), // order detail
  page('/pagePro/parameter/index', 'id? type?'), // "参数详情"
  page('/pagePro/cashier/index', 'id id2? pageType?', undisturbed), // "收银台"
  page('/pagePro/corporatePayment/index', 'order_id pageType?', undisturbed), // "等待付款"
  page('/pagePro/collectGoodsList/index'), // "收藏/记录"
  page('/pagePro/videolist/index'), // video list (placeholder page)
  page('/pagePro/grouplist/index'), // group-buy list
  page('/pagePro/groupItemInfo/index', 'id uid?'), // "一起拼团"
  page('/pagePro/groupSearch/index'), // group-buy search
  page('/pagePro/limitedlist/index'), // limited-time sale list
  page('/pagePro/limitedSearch/index'), // limited-time sale search
  page('/pagePro/labelList/index', 'labels type?'), // label list
  page('/pagePro/labelZhList/index', 'labels type?'), // label list, exhibition form
  page('/pagePro/labelSearch/index', 'labels'), // label search
  page('/pagePro/seckilllist/index'), // flash-sale list
  page('/pagePro/seckilllistSearch/index'), // flash-sale search
  page('/pagePro/rankinglist/index'), // ranking list
  page('/pagePro/rankingSearch/index'), // ranking search
  page('/pagePro/refund/index', 'orderId goodsId type?', undisturbed), // heading "退款申请" or "退货退款申请"
  page('/pagePro/refundDetail/index', 'refundOrderId type?', undisturbed), // heading "退款详情" or "退货退款详情"
  page('/pagePro/chooseaddress/index', 'addressId?', undisturbed), // "请选择地址"
  page('/pagePro/chooseinvoice/index', 'id? type?', undisturbed), // "我的发票夹"
  page('/pagePro/goods/index', 'order_id'), // "物流动态"
  page('/pagePro/evaluate/index', 'id', undisturbed), // "商品评价"
  page('/pagePro/goodsCart/index'), // cart with a back button
  page('/pagePro/evaluateList/index', 'productId'), // "全部评价（", count, "）"
  page('/pagePro/company/companyList/index'), // company directory
  page('/pagePro/company/companyGoodsSearchList/index'), // member-price goods list
  page('/pagePro/company/companyInfo/index', 'merchantId is_czs? product_id? czs_id?'), // company home page
  page('/pagePro/company/companyInfoExhibitor/index', 'czs_id'), // exhibitor home page
  page('/pagePro/company/companyQualifications/index', 'merchantId'), // "公司证照"
  page('/pagePro/company/companyStoreInfo/index', 'merchantId is_czs? product_id? czs_id? tab?'), // store page
  page('/pagePro/company/SelectionFactory/index', 'id type?'), // "订阅记录"
  page('/pagePro/company/userFans/index', 'merchantId'), // "我的粉丝"
  page('/pagePro/company/companyClassify/index', 'merchantId'), // "分类"
  page('/pagePro/company/companyClassifySearchList/index', 'merchantId categoryId? level?'), // store goods by category
  page('/pagePro/company/companyGoodsAlbumList/index', 'merchantId'), // "我的产品画册"
  page('/pagePro/company/companyGoodsAlbumInfo/index', 'id type?'), // "我的产品画册"
  page('/pagePro/company/companySearchList/index', 'search?'), // company search results
  page('/pagePro/company/companySearch/index'), // company search
  page('/pagePro/company/companySearchResult/index', 'search? merchantId'), // in-store search results
  page('/pagePro/company/companyInquiry/index', 'id'), // "我的客户询盘"
  page('/pagePro/company/companyInquiryUser/index'), // "我的商户邀请"
  page('/pagePro/qiugou/qiugouEdit/index', 'id?', undisturbed), // "编辑求购信息"
  page('/pagePro/qiugou/qiugouClass/index', 'categoryId?', undisturbed), // "求购分类"
  page('/pagePro/qiugou/qiugouInfo/index', 'id'), // "求购详情"
  page('/pagePro/qiugou/qiugouList/index'), // "求购大厅"
  page('/pagePro/qiugou/qiugouMyList/index'), // "求购大厅"
  inner('/pagePro/qiugou/qiugouSuccess/index'), // "申请提示"
  page('/pagePro/qiugou/qiugouArticle/index', 'id? uid?'), // the article's `title_o`
  page('/pagePro/AD/ADInfo/index', '', undisturbed), // "广告位详情"
  inner('/pagePro/AD/cashier/index', 'id start_date end_date', undisturbed), // "收银台"
  page('/pagePro/AD/ADList/index'), // "购买记录"

  page('/pagepublic/search/index', 'type? merchantId?'), // search entry
  page('/pagepublic/result/index', 'search?'), // search results
  page('/pagepublic/map/index', '', undisturbed), // map point picker
  page('/pagepublic/updata/index'), // search (placeholder page)
  inner('/pagepublic/video/index', 'url?'), // "视频播放"
  page('/pagepublic/class/index'), // categories and brands
  page('/pagepublic/classSearch/index', 'type?'), // category or brand search
  page('/pagepublic/note/index'), // note (empty page)
  page('/pagepublic/searchcon/index', 'search? categoryId? level?'), // goods search results
  page('/pagepublic/searchShop/index', 'search?'), // merchant search
  page('/pagepublic/searchBrand/index', 'brandId'), // brand goods
  page('/pagepublic/rules/index', 'type?', { title: '' }), // rules web page, with the title "秒杀规则" for `type` 1
  page('/pagepublic/coupon/couponList/index'), // "领券中心"
  page('/pagepublic/coupon/couponUserList/index'), // "我的优惠券"
  page('/pagepublic/couponSearch/index', 'couponId'), // goods for a coupon
  page('/pagepublic/community/communityInfo/index', 'id type?'), // community post
  page('/pagepublic/community/communityReplyList/index', 'id type?'), // "评论列表(", count, ")"
  page('/pagepublic/community/communityArticleInfo/index', 'id'), // community article
  page('/pagepublic/community/communityUser/index', 'id'), // user's community page
  page('/pagepublic/community/userFollow/index'), // "我的关注"
  page('/pagepublic/community/userFans/index'), // "我的粉丝"
  page('/pagepublic/huiyi/index', 'id uid?'), // "会议详情" or "展会详情"
  page('/pagepublic/huiyi/subPage/exhibitorList', 'id labelType?'), // exhibitor or attendee list, tabs in its bar
  page('/pagepublic/huiyi/subPage/seatInquiry', 'id keyword?'), // "座位查询"
  inner('/pagepublic/huiyi/subPage/buy', 'id mer_id? sys_labels? type? fenlei? is_czs? can_yq? spread_uid?', undisturbed), // "登记报名"
  page('/pagepublic/huiyi/subPage/menpiaoBuy', 'id mer_id? unique? svg_id? type? no? spread_uid?', undisturbed), // "确认赞助信息" or "确认观众身份信息"
  page('/pagepublic/huiyi/subPage/addressBook', 'id'), // "通讯录"
  page('/pagepublic/huiyi/subPage/richText', 'id type place?'), // heading handed in by the opener; rich-text section
  page('/pagepublic/huiyi/subPage/signIn', 'id sys_labels?', undisturbed), // "签到"
  page('/pagepublic/huiyi/subPage/conferenceList', 'id'), // "会议列表"
  page('/pagepublic/documentDownloadList/index'), // "下载资料"
  page('/pagepublic/find/zhInfo/index', 'id'), // exhibition information
  inner('/pagepublic/find/zhHimt/index', 'title type? phone? is_end?'), // heading handed in by the opener; notice
  page('/pagepublic/find/exhibitor/list', 'id keyword? labelType?'), // "参会名单" or "参展商名单"
  page('/pagepublic/find/exhibitor/search', 'search? type? id? zhType?'), // exhibitor search
  page('/pagepublic/find/zazhi/index', 'id'), // "杂志详情"
  page('/pagepublic/find/zzWrite/index', 'id', undisturbed), // "确认订阅信息"
  inner('/pagepublic/find/zzDySuccess/index'), // "订阅提示"
  inner('/pagepublic/find/zzRead/index', 'id bookTitle? pageIndex? month?'), // magazine reader
  page('/pagepublic/find/classify/index'), // topic square
  page('/pagepublic/find/addFind/index', '', undisturbed), // posting page, tabs in its bar
  page('/pagepublic/find/findGoods/index', '', undisturbed), // goods picker for posts
  page('/pagepublic/find/zzRecord/index'), // "订阅记录"
  page('/pagepublic/find/zzDyDetail/index', 'id'), // "订阅详情"
  page('/pagepublic/find/zzOrderSendRecord/index', 'id'), // "物流动态"
  page('/pagepublic/find/parameter/index', 'id? type?'), // "主办单位", "协办单位", "所属行业" or "参展展商" by `type`
  page('/pagepublic/find/search/index', 'tabbarIndex?'), // feed search
  page('/pagepublic/find/searchResult/index', 'search? tabbarIndex? topicId?'), // feed search results
  page('/pagepublic/chat/customer_list/chat', 'mer_id? userId? productId? presellId? combinationId? seckillId? zhId? order_id? refund_order_id? invoiceId?', undisturbed), // chat
  page('/pagepublic/chat/customer_list/index', 'type? mer_id?', undisturbed), // "消息列表"
  page('/pagepublic/lottery/index', '', undisturbed), // lottery
  page('/pagepublic/lotteryApply/index', 'id', undisturbed), // lottery registration
  page('/pagepublic/lotteryPool/index', 'id', undisturbed), // prize pool
  page('/pagepublic/exhibition/booth/index', 'id unique? lot?', undisturbed), // booth detail
  page('/pagepublic/exhibition/buyInfo/index', 'id cart_id unique lot?', undisturbed), // "确认参展商信息"
  inner('/pagepublic/exhibition/menpiaoBuy/index', 'id mer_id? type? is_czs? can_yq?', undisturbed), // "确认赞助信息" or "确认观众身份信息"
  inner('/pagepublic/exhibition/touristList/list', 'id type? is_czs? can_yq?'), // visitor list, tabs in its bar
  page('/pagepublic/exhibition/receiveInvitation/list'), // "我收到的邀请(", count, ")"
  inner('/pagepublic/exhibition/exhibitorCard/index', 'id mer_id? merName? czs_id? order_id back?', undisturbed), // "展商证批量申请"
  page('/pagepublic/exhibition/exhibitorMyCard/index', '', undisturbed), // "申请展商证"
  page('/pagepublic/exhibition/exhibitorMyCard/zhList', '', undisturbed), // "展会列表"
  page('/pagepublic/exhibition/exhibitorMyCard/merList', 'id? czs_id? type?', undisturbed), // "公司列表"
  inner('/pagepublic/exhibition/exhibitorCardList/index', 'id mer_id? merName? czs_id? order_id', undisturbed), // "展商证"
  page('/pagepublic/exhibition/personnelList/index', 'mer_id?', undisturbed), // "从人才库中选择参展人员"
  page('/pagepublic/exhibition/myList/index', 'tabIndex?', undisturbed), // "我的展会"
  page('/pagepublic/exhibition/myList/search', 'search?'), // my-exhibitions search
  page('/pagepublic/exhibition/informationRegister/index', 'id?', undisturbed), // "登记资料"
  page('/pagepublic/exhibition/exhibitorPassApplication/index', 'id?', undisturbed), // "展商证申请" or "登记资料"
  page('/pagepublic/exhibition/informationRegisterCompanyList/index', 'id czs_id?', undisturbed), // "公司列表"
  inner('/pagepublic/exhibition/informationRegisterSuccess/index'), // "提交成功"
  page('/pagepublic/exhibition/plan/index', 'id svgId? area?', undisturbed), // the exhibition's `store_name`; area plan
  page('/pagepublic/exhibition/company/index', 'id sys_labels?'), // "展商信息"
  page('/pagepublic/exhibition/goods/goodsEdit', 'mer_id? product_id?', undisturbed), // "展品信息"
  page('/pagepublic/exhibition/companyGoods/index', 'id goods nth?'), // "展品信息"
  page('/pagepublic/exhibition/exhibitorSearch/index', 'id'), // "查找展商位置"
  page('/pagepublic/exhibition/companyGoodsList/index', 'id'), // "展品列表"
  page('/pagepublic/exhibition/exhibitorUserRegistration/index', 'id? appQRcode?', undisturbed), // "展商证申请" or "登记资料"
  page('/pagepublic/titbits/titbitList/index'), // "展会视图花絮"
  page('/pagepublic/titbits/titbitListInfo/index', 'id'), // heading handed in by the opener; highlights
  page('/pagepublic/titbits/uploadList/index', 'id', undisturbed), // "上传展会花絮列表"
  page('/pagepublic/deepseekQA/index', '', undisturbed), // "deepseek问答"
  page('/pagepublic/contacts/contactsList/index'), // "联系人列表"
  page('/pagepublic/contacts/contactsInfo/index', 'id?'), // "联系人信息"

  page('/pageAdmin/order/index', 'id type? time?'), // "数据中心"
  page('/pageAdmin/statistics/index', 'type? id time?'), // "交易额" or "订单数"
  page('/pageAdmin/statisticsVisitor/index', 'id time?'), // "访客数"
  page('/pageAdmin/userSearch/index'), // "意向大厅"
  page('/pageAdmin/statisticsEnquire/index', 'id time?'), // "询盘数"
  page('/pageAdmin/orderList/index', 'types? merId', undisturbed), // merchant order list with search
  page('/pageAdmin/orderDetail/index', 'id merId', undisturbed), // the order's state ("待收货", "待付款", "待发货", "待评价", "已完成"), else "订单详情"
  page('/pageAdmin/orderDelivery/index', 'id merId', undisturbed), // "订单发货"
  page('/pageAdmin/orderRefund/index', 'id merId', undisturbed), // "退款订单"
  page('/pageAdmin/orderRefundDetail/index', 'id merId', undisturbed), // the refund's state ("待审核", "审核未通过", "待退货", "待收货", "已退款")
  page('/pageAdmin/goods/goodsUpload/index', 'productId? merId? is_czs? isTry? isMerchant?'), // "修改商品信息" or "添加商品"
  page('/pageAdmin/goods/goodsUpload/addGoodDetils'), // "商品详情"
  page('/pageAdmin/goods/goodsUpload/singleSpecification', 'productId?'), // "单规格"
  page('/pageAdmin/goods/goodsUpload/modifyPrice', 'productId?'), // "多规格"
  page('/pageAdmin/goods/goodsUpload/mulSpecification', 'merId'), // "多规格管理"
  page('/pageAdmin/goods/goodsUpload/specificationProperties', 'merId template_id?'), // "规格属性"
  page('/pageAdmin/goods/goodsUpload/freightTemplate', 'merId'), // "运费模板"
  page('/pageAdmin/goods/goodsUpload/addFreightTemplate', 'merId shipping_id?'), // "运费模板"
  page('/pageAdmin/goods/goodsOnSale/index', 'merId type?'), // goods on sale with search
  page('/pageAdmin/clue/purchase/index', 'merchantId'), // "加购线索"
  page('/pageAdmin/clue/visit/index', 'merchantId'), // "历史浏览记录"
  page('/pageAdmin/clue/fans/index', 'merchantId'), // "粉丝列表"
  page('/pageAdmin/clue/search/index', 'merchantId'), // "搜索线索"
]

type PageRow = (typeof pages)[number]

/** What can be opened: the pages of the table, and those that developers' tools and tests bring along. */
export type PagePath = PageRow['path'] | `/demo/${string}`

/** The same as `PagePath` without its "/", as the page stack names its pages. */
export type PageRoute = PagePath extends infer Path ? (Path extends `/${infer Route}` ? Route : never) : never

type Words<Text extends string> = Text extends `${infer First} ${infer Rest}` ? First | Words<Rest> : Text
type Needed<Word extends string> = Word extends '' | `${string}?` ? never : Word
type Optional<Word extends string> = Word extends `${infer Key}?` ? Key : never
type KeysOf<Path extends PagePath> = Words<Extract<PageRow, { path: Path }>['keys']>
type All<Word extends string> = Needed<Word> | Optional<Word>

type Value = string | number | boolean | null | undefined

/** What the page finds in its query. An address that somebody typed may lack anything. */
export type ReadQuery<Path extends PagePath> = { readonly [Key in All<KeysOf<Path>>]?: string }

/** What the page is opened with; absent values are left out. */
export type PageQuery<Path extends PagePath> = Path extends `/demo/${string}`
  ? Record<string, Value>
  : { [Key in Needed<KeysOf<Path>>]: Value } & { [Key in Optional<KeysOf<Path>>]?: Value }
