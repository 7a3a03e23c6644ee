import type { City, Region } from '../../src/api/records/region'

/** Provinces with their larger cities; the capital letter is the one under which the city list shows a city. */
const CITIES: Record<string, string> = {
  北京市: 'B北京市',
  天津市: 'T天津市',
  河北省: 'S石家庄市 T唐山市 Q秦皇岛市 H邯郸市 X邢台市 B保定市 C沧州市 L廊坊市 H衡水市',
  山西省: 'T太原市 D大同市 C长治市 J晋中市 Y运城市 L临汾市',
  内蒙古自治区: 'H呼和浩特市 B包头市 C赤峰市 E鄂尔多斯市',
  辽宁省: 'S沈阳市 D大连市 A鞍山市 F抚顺市 J锦州市 Y营口市 P盘锦市',
  吉林省: 'C长春市 J吉林市 S四平市 S松原市',
  黑龙江省: 'H哈尔滨市 Q齐齐哈尔市 D大庆市 M牡丹江市',
  上海市: 'S上海市',
  江苏省: 'N南京市 W无锡市 X徐州市 C常州市 S苏州市 N南通市 L连云港市 H淮安市 Y盐城市 Y扬州市 Z镇江市 T泰州市 S宿迁市',
  浙江省: 'H杭州市 N宁波市 W温州市 J嘉兴市 H湖州市 S绍兴市 J金华市 Q衢州市 Z舟山市 T台州市 L丽水市',
  安徽省: 'H合肥市 W芜湖市 B蚌埠市 M马鞍山市 A安庆市 C滁州市 F阜阳市 X宣城市',
  福建省: 'F福州市 X厦门市 P莆田市 Q泉州市 Z漳州市 L龙岩市 N宁德市',
  江西省: 'N南昌市 J九江市 G赣州市 J吉安市 Y宜春市 S上饶市',
  山东省: 'J济南市 Q青岛市 Z淄博市 D东营市 Y烟台市 W潍坊市 J济宁市 W威海市 L临沂市 D德州市 L聊城市',
  河南省: 'Z郑州市 K开封市 L洛阳市 X新乡市 X许昌市 N南阳市 S商丘市 Z周口市',
  湖北省: 'W武汉市 H黄石市 Y宜昌市 X襄阳市 J荆州市 H黄冈市',
  湖南省: 'C长沙市 Z株洲市 X湘潭市 H衡阳市 Y岳阳市 C常德市',
  广东省: 'G广州市 S深圳市 Z珠海市 S汕头市 F佛山市 J江门市 H惠州市 D东莞市 Z中山市 J揭阳市 Z肇庆市',
  广西壮族自治区: 'N南宁市 L柳州市 G桂林市 B北海市 Y玉林市',
  海南省: 'H海口市 S三亚市',
  重庆市: 'C重庆市',
  四川省: 'C成都市 Z自贡市 L泸州市 D德阳市 M绵阳市 Y宜宾市',
  贵州省: 'G贵阳市 Z遵义市 A安顺市',
  云南省: 'K昆明市 Q曲靖市 Y玉溪市',
  西藏自治区: 'L拉萨市',
  陕西省: 'X西安市 B宝鸡市 X咸阳市 Y榆林市',
  甘肃省: 'L兰州市 T天水市 J酒泉市',
  青海省: 'X西宁市',
  宁夏回族自治区: 'Y银川市 S石嘴山市',
  新疆维吾尔自治区: 'W乌鲁木齐市 K克拉玛依市 S石河子市',
  香港特别行政区: '',
  澳门特别行政区: '',
  台湾省: '',
}

/** Areas and streets of the places where most of the sample's people live. */
const AREAS: Record<string, Record<string, string>> = {
  上海市: {
    松江区: '中山街道 方松街道 九亭镇 泗泾镇 新桥镇 车墩镇',
    嘉定区: '嘉定镇街道 安亭镇 南翔镇 马陆镇',
    青浦区: '夏阳街道 徐泾镇 华新镇 赵巷镇',
    浦东新区: '陆家嘴街道 金桥镇 川沙新镇 祝桥镇',
  },
  宁波市: {
    鄞州区: '中河街道 首南街道 姜山镇 横溪镇',
    北仑区: '新碶街道 大碶街道 小港街道 霞浦街道',
    余姚市: '阳明街道 凤山街道 泗门镇 低塘街道',
    慈溪市: '浒山街道 古塘街道 周巷镇 观海卫镇',
  },
  台州市: { 黄岩区: '东城街道 新前街道 江口街道 院桥镇', 路桥区: '路南街道 金清镇 新桥镇' },
  苏州市: { 昆山市: '玉山镇 花桥镇 张浦镇', 张家港市: '杨舍镇 锦丰镇 塘桥镇', 吴江区: '松陵街道 盛泽镇 平望镇' },
  佛山市: { 顺德区: '大良街道 容桂街道 北滘镇', 南海区: '桂城街道 狮山镇 大沥镇' },
  东莞市: { 长安镇: '', 虎门镇: '', 塘厦镇: '', 樟木头镇: '' },
}

const words = (text = '') => text.split(' ').filter(Boolean)
const streets = Object.assign({}, ...Object.values(AREAS)) as Record<string, string>

/** What lies in a region, by the region's level. */
const inside: ((name: string) => string[])[] = [
  () => Object.keys(CITIES),
  (province) => words(CITIES[province]).map((city) => city.slice(1)),
  (city) => Object.keys(AREAS[city] ?? {}),
  (area) => words(streets[area]),
  () => [],
]

/** The regions by the one in which they lie; the provinces lie in 0. */
export const regions = new Map<number, Region[]>()

function explore(parent: number, name: string, level: number) {
  const found = inside[level]!(name).map((name, place) => ({
    id: parent * 100 + place + 1,
    name,
    snum: inside[level + 1]!(name).length,
  }))
  regions.set(parent, found)
  for (const region of found) explore(region.id, region.name, level + 1)
}
explore(0, '', 0)

export const provinces = regions.get(0)!
export const cities: City[] = provinces.flatMap(({ id }) => regions.get(id)!.map(({ id, name }) => ({ id, name })))

/** The city that a text names first, itself or by a place in it; undefined when it names none. */
export function cityIn(text: string) {
  const placeOf = ({ name }: Pick<Region, 'name'>) => {
    const place = text.indexOf(name.replace(/[市区县镇]$/, ''))
    return place < 0 ? Infinity : place
  }
  const named = cities.map((city) => ({ city, place: Math.min(...[city, ...regions.get(city.id)!].map(placeOf)) }))
  const first = named.reduce((first, other) => (other.place < first.place ? other : first))
  return first.place < Infinity ? first.city : undefined
}

/** The cities by their first letter, in the order of the alphabet. */
export const citiesByLetter: Record<string, City[]> = {}
const letters = Object.values(CITIES).flatMap((names) => words(names).map((city) => city[0]!))
for (const letter of [...new Set(letters)].sort()) {
  citiesByLetter[letter] = cities.filter((_city, place) => letters[place] === letter)
}

const HOT = [
  '上海市',
  '宁波市',
  '苏州市',
  '台州市',
  '东莞市',
  '佛山市',
  '广州市',
  '深圳市',
  '杭州市',
  '青岛市',
  '天津市',
  '武汉市',
]
export const hotCities = HOT.map((name) => cities.find((city) => city.name === name)!)
