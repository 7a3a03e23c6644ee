/*
 * Turns two hand-written lists, news and interviews, into the articles of a world and trims them
 * for sending. createNews joins the lists and derives number, pictures, visits and recommendation
 * from an article's place, and its time from an age in days before now. Places therefore matter:
 * an entry put in anywhere but at the end renumbers those after it. articleRow then drops what is
 * kept for internal use and writes the time as text.
 */
import type { ArticleCategory, ArticleRow } from '../../src/api/records/post'
import { articlePicture, avatarPicture, logoPicture, storePicture } from '../pictures'
import { DAY, HOUR, timeText } from './time'

/**
 * The interview categories 19 and 20 are left out on purpose of this list, as they make up a
 * separate feed.
 */
export const newsCategories: ArticleCategory[] = [
  { article_category_id: 11, title: '行情' },
  { article_category_id: 12, title: '技术' },
  { article_category_id: 13, title: '政策' },
  { article_category_id: 14, title: '企业动态' },
]

/** Talks with people of the trade, and portraits of companies: a feed of their own. */
const INTERVIEWS = [19, 20]

interface KeptArticle extends Omit<ArticleRow, 'create_time'> {
  /**
   * The numbers of newsCategories or of INTERVIEWS; nothing checks that one exists.
   */
  category: number
  /**
   * A time in ms, kept as a number for sorting and reckoning; articleRow makes the text.
   */
  created: number
  /** The paragraphs; one that ends in "：" is a heading. */
  texts: string[]
  /** Among those that the platform recommends. */
  isChosen?: boolean
}

/**
 * days is the age before the moment the world is created and may be a fraction: 0.1 is 2 hours 24
 * minutes. An empty author is allowed and leaves the article without an avatar.
 */
type Written = [category: number, days: number, title: string, synopsis: string, author: string, texts: string[]]

/**
 * This name and the next are compared as texts in faceOf, so articles should use the constants.
 * Only these two get a sign, with their first two characters; other authors, companies such as
 * '海科塑机' included, get a face.
 */
const PAPER = '塑业早参'
const WORKSHOP = '车间笔记'

/**
 * Twelve entries, the newest first, which take the numbers 7001 to 7012. The length of this list
 * also decides where the interviews, and with them the recommended ones, begin.
 */
const NEWS: Written[] = [
  [
    11,
    0.1,
    '聚丙烯周评：拉丝料小幅上涨，薄壁料交货期拉长到十天',
    '节前备货带动华东成交，下游餐盒厂订单排到下月中旬。',
    PAPER,
    [
      '本周华东 PP 拉丝主流成交价比上周上涨 50 到 80 元，成交以小单为主。',
      '为什么涨：',
      '两套装置进入检修，港口库存连续三周下降。餐盒、奶茶杯订单集中，薄壁料从订货到交货由七天延长到十天。',
      '怎么买：',
      '用量稳定的工厂可以锁半个月的量。通用料不必追高，检修结束后供应会恢复。',
    ],
  ],
  [
    12,
    0.4,
    '同样的模具，为什么换一台机器就飞边',
    '锁模力够不代表平行度够，四张图看懂拉杆受力。',
    WORKSHOP,
    [
      '飞边出现在固定一侧，多半是模板不平行，而不是锁模力不足。',
      '先量后调：',
      '用百分表测四角，差值超过 0.05 毫米就该调拉杆。调完再降锁模力试一模，能降两成说明调对了。',
      '别忘了模具：',
      '分型面上的一粒料屑，也会让好机器背锅。',
    ],
  ],
  [
    13,
    1.2,
    '多地公布展会补贴细则，企业参展最高可返七成展位费',
    '合同、发票、现场照片缺一不可，展会结束后三个月内申请。',
    PAPER,
    [
      '江苏、浙江、广东等地陆续公布今年的参展补贴办法，中小企业的比例普遍提高。',
      '要准备什么：',
      '参展合同、增值税发票、付款凭证和带展位号的现场照片。照片里要看得见公司名称。',
    ],
  ],
  [
    14,
    1.6,
    '宁波海科新车间投产，全电动注塑机交期缩短到三周',
    '年产能增加六百台，首批机器发往医疗耗材工厂。',
    '海科塑机',
    ['新车间占地一万两千平方米，配有恒温装配区。', '第一批三十台全电动机型已经完成调试，本月内陆续发货。'],
  ],
  [
    12,
    2.3,
    '除湿干燥别只看温度：露点高一度，银纹多三成',
    '把露点仪接到料斗出风口，十分钟找出问题。',
    WORKSHOP,
    ['尼龙和 PC 对水分最敏感。', '露点超过零下 30 度时，再高的温度也烘不干。先查再生加热，再换分子筛。'],
  ],
  [
    11,
    3.1,
    'ABS 余姚现货充足，家电订单回暖尚需时日',
    '市场报价持平，二手料与新料价差收窄。',
    PAPER,
    ['家电厂按需采购，贸易商出货意愿较强。', '再生 ABS 破碎料与新料的价差收窄到三千元以内，替代优势减弱。'],
  ],
  [
    13,
    4.2,
    '快递包装新规下月实施，再生料比例首次写入标准',
    '薄膜和气泡袋企业需要准备检测报告。',
    PAPER,
    ['新规要求快递包装袋标明再生料比例。', '企业应保留每批再生料的来源证明和检测报告，以备抽查。'],
  ],
  [
    14,
    5.5,
    '信塑自动化在东莞开设培训教室，机械手编程免费学',
    '每周六一期，带上自己的产品来练。',
    '信塑自动化',
    ['教室配有四台三轴和一台五轴机械手。', '课程从示教器讲起，下午动手，学员可以带自己的产品来编程。'],
  ],
  [
    12,
    6.4,
    '热流道漏胶的三个信号，停机前就能看出来',
    '温控箱输出突然变大、某个点总是慢半拍、浇口处有焦味。',
    WORKSHOP,
    ['看输出比例，而不是只看温度。', '输出长期高于同组一成，分流板里多半已经有料。'],
  ],
  [
    11,
    8,
    '再生 PET 瓶片价格创三个月新低，出口询盘增多',
    '清洗线开工率回落，优质净片仍然紧俏。',
    PAPER,
    ['普通瓶片供应充足，食品级净片报价坚挺。', '出口询盘集中在短纤级，交货期多为次月。'],
  ],
  [
    14,
    9,
    '黄岩精成交付百腔瓶盖模，单班产量突破四十万',
    '全热流道，周期 2.9 秒。',
    '黄岩精成模具',
    ['这副模具从下单到交付用了七十五天。', '客户在工厂连续试产七十二小时后验收。'],
  ],
  [
    13,
    11,
    '塑料加工企业用电新办法：错峰生产每度便宜四毛',
    '谷段开机、峰段保养，算一笔账。',
    PAPER,
    ['以十台 160 吨注塑机计算，把两成产量移到谷段，一年约省九万元。', '需要提前一个月向供电部门申请。'],
  ],
]

/**
 * These follow the news and take the numbers 7013 to 7024. Their ages start again at 2 days, so
 * the joined list is not in order of time as a whole, and whoever needs the latest first has to
 * sort by created.
 */
const TALKS: Written[] = [
  [
    19,
    2,
    '陈海科：做注塑机二十年，我最怕客户说“差不多”',
    '从三个人的维修铺到年产一千八百台。',
    '陈海科',
    [
      '“差不多”的意思是差很多。二十年前一位客户这样评价我的机器，我记到今天。',
      '后来我们把每台机器的试机视频都留了下来。',
    ],
  ],
  [
    19,
    6,
    '女厂长刘姐：把包装厂开成全年无休的便利店',
    '凌晨两点下单，早上八点装车。',
    '刘姐',
    ['小单也是单。', '我们把五百种规格的膜都备了现货，系统按销量自动排产。'],
  ],
  [
    20,
    10,
    '再生料也能做高端：武汉这家厂的颗粒进了车企名单',
    '每一包都能查到来自哪个小区的回收桶。',
    '老谭',
    ['追溯不是为了好看，是为了让客户敢用。', '进名单花了两年，送样二十七次。'],
  ],
  [
    19,
    15,
    '模具师傅李工：徒弟比机床贵，也比机床值',
    '十二年带出三十个能独当一面的徒弟。',
    '李师傅',
    ['先学会磨刀，再学画图。', '我的徒弟现在有七个自己开了厂，逢年过节还回来吃饭。'],
  ],
  [
    20,
    21,
    '松联挤出：一条管材线背后的四十七次试料',
    '客户带料来，带着参数表走。',
    '松联装备',
    ['试料不收费，因为试出来的参数我们也用得上。', '最长的一次试了九天。'],
  ],
  [
    20,
    28,
    '他把色卡贴满了整面墙：彩源配色室探访',
    '一万两千张色板，每张都能再配一次。',
    '',
    ['配色室没有窗户，只有三种光源。', '最难配的不是鲜艳的颜色，是白。'],
  ],
  [
    19,
    33,
    '九零后接班人：我把爸爸的账本变成了看板',
    '产量、废品、电费，一屏看完。',
    '顾工',
    ['第一个月，老师傅没有一个人看那块屏。', '第二个月，他们开始比谁的废品少。'],
  ],
  [
    20,
    39,
    '力臂机器人：先教会客户，再谈卖机器',
    '厦门的培训教室里，坐着来自十二个省的学员。',
    '力臂机器人',
    ['学会编程的客户，售后电话少了一半。', '所以培训是最便宜的售后。'],
  ],
  [
    19,
    46,
    '调机老周：废品堆里有最好的老师',
    '三十年里他留下了四百多件坏产品。',
    '调机老周',
    ['每件上面都写着日期、参数和原因。', '新来的徒弟先看一个星期废品，再摸机器。'],
  ],
  [
    20,
    52,
    '瓶盖之城沧州：一枚两克的盖子能有多少讲究',
    '防盗环断几个点，拧开要多大力。',
    '老韩',
    ['断点少一个，老人拧不开；多一个，运输中会松。', '答案是九个。'],
  ],
  [
    19,
    60,
    '采购经理 Amy：我为什么把供应商减到十二家',
    '便宜三毛的报价，最后贵了三万。',
    'Amy',
    ['我现在先问交期，再问价格。', '十二家供应商，每家都有我的手机号。'],
  ],
  [
    20,
    71,
    '恒热：一只加热圈的寿命，从装上去那一刻决定',
    '九成的早坏，是螺丝没有二次锁紧。',
    '',
    ['加热到两百度后再锁一次螺丝。', '就这么简单，我们讲了十年。'],
  ],
]

/**
 * Article numbers count up from here by place.
 */
const FIRST = 7001
/**
 * The first six interviews are the recommended ones: places 12 to 17, numbers 7013 to 7018. News
 * is never among them.
 */
const CHOSEN = 6

/** Faces for people, signs for companies. */
const faceOf = (author: string, place: number) =>
  !author || author === PAPER || author === WORKSHOP
    ? logoPicture(place + 2, author.slice(0, 2) || 'V')
    : avatarPicture(place + 7)

export const createNews = (now: number) =>
  [...NEWS, ...TALKS].map(([category, days, title, synopsis, author, texts], place): KeptArticle => {
    // The category decides the kind of picture and the place decides which: the first news item
    // takes article picture 1, and the first interview, at place 12, takes store picture 37.
    const picture = INTERVIEWS.includes(category) ? storePicture(place * 3 + 1) : articlePicture(place + 1)
    // A third of an hour is added to each age, so the newest article is 2 hours 44 minutes old.
    // Visits are scattered by place but fixed: 640 for the first, 4211 for the second, and 924 for
    // the fifth, where 4 * 3571 = 14284 has wrapped round at 14000.
    return {
      article_id: FIRST + place,
      category,
      title,
      synopsis,
      author,
      texts,
      image_input: picture,
      image_input2: picture,
      avatar: author ? faceOf(author, place) : '',
      created: now - days * DAY - HOUR / 3,
      reply_count: 0,
      visit: 640 + ((place * 3571) % 14_000),
      isChosen: place >= NEWS.length && place < NEWS.length + CHOSEN,
    }
  })

/**
 * Whatever is not named here goes out with the row, so a new internal field of KeptArticle has to
 * be taken out here too. Sixteen characters keep date, hour and minute, such as "2026-03-05
 * 09:07", and cut the seconds.
 */
export const articleRow = ({
  category: _category,
  created,
  texts: _texts,
  isChosen: _isChosen,
  ...row
}: KeptArticle): ArticleRow => ({
  ...row,
  create_time: timeText(created).slice(0, 16),
})
