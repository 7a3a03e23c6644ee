/*
 * Answers a typed question by plain text matching, in three tries of which the first that succeeds
 * ends the search. It compares the question with the help titles by shared pairs of characters,
 * then tests the trade patterns in their listed order, and last looks for goods with a similar
 * name. Each way out returns a thought and an answer, and the last one has a fallback text for
 * when no goods fit either.
 */
import type { World } from '.'
import { helpTexts } from './help'

/** What the assistant knows of the trade: what a question is about, and the answer in Markdown. */
const KNOWN: [about: RegExp, thought: string, answer: string][] = [
  [
    /干燥|烘|除湿|银丝|水分/,
    '用户问的是材料干燥。关键是温度、时间和露点，先按材料列出来。',
    `吸水的料一定要先干燥，不然制品会有银丝和气泡：

| 材料 | 温度 | 时间 |
| --- | --- | --- |
| ABS | 80 ℃ | 2–4 小时 |
| PC | 120 ℃ | 4 小时 |
| PA66 | 90 ℃，用除湿机 | 4–6 小时 |
| PP、PE | 一般不用干燥 | |

> 料斗里的料放久了会重新吸潮，停机超过一小时请再烘半小时。
`,
  ],
  [
    /缩水|缩痕|飞边|毛边|缺料|变形|翘曲|气纹|熔接/,
    '用户遇到了成型缺陷。按从容易到麻烦的顺序排查，先工艺，后模具。',
    `先从参数调起，一次只动一个：

1. **缩水**：加保压压力和时间，降低模温，再看浇口是不是太小。
2. **飞边**：降低射速和保压，检查锁模力和分型面。
3. **缺料**：升料温、提射速，看排气有没有堵。
4. **变形**：延长冷却时间，让两半模温一致。

> 每调一步打五模再看，别急着改第二个参数。
`,
  ],
  [
    /模具|开模|模架|热流道/,
    '用户想了解模具。价格和交期由腔数、模架和流道决定，逐项说明。',
    `开模前先定这四件事，报价才准：

- **腔数**：年产量除以单腔年产能，再留两成余量。
- **流道**：薄壁件和自动化生产用热流道，小批量用冷流道更省。
- **钢材**：30 万模次以内用 P20，食品和透明件用 S136。
- **交期**：中小模具 30 到 45 天出样，复杂的要 60 天。

> 把产品图纸发给供应商，可以先请他们免费做模流分析。
`,
  ],
  [
    /原料|材料|PP|PE|ABS|PC|PA|POM|尼龙|料/i,
    '用户在选材料。从用途、温度和强度三个方面来比较。',
    `常用料可以这样选：

| 用途 | 推荐 | 理由 |
| --- | --- | --- |
| 餐盒、周转箱 | PP | 耐温 100 ℃，韧性好，便宜 |
| 家电外壳 | ABS | 光泽好，尺寸稳 |
| 透明件 | PC | 抗冲击，耐温 120 ℃ |
| 齿轮、扣件 | POM、PA66 | 耐磨，有自润滑 |

> 要阻燃或食品级，请在询价时写明标准。
`,
  ],
  [
    /机械手|自动化|取件/,
    '用户想上自动化。要看周期、产品重量和夹具。',
    `选机械手看三点：

1. **周期**：10 秒以内用伺服横走，更长的斜臂就够。
2. **重量**：产品加夹具不超过额定负载的八成。
3. **接口**：注塑机要有欧规 12 或 67 接口。
`,
  ],
  [
    /注塑机|挤出机|吹瓶机|设备|机器|选型|锁模力|吨/,
    '用户想知道怎么选设备，我从材料、产品重量和产量三个方面来回答。',
    `选注塑机可以按下面三步来：

1. **先算锁模力**：产品投影面积（cm²）× 型腔压力，再留 10% 的余量。PP、PE 取 0.3 吨/cm²，PC 取 0.5 吨/cm²。
2. **再看注射量**：产品连同流道的重量，占理论注射量的 *30%–80%* 最稳定。
3. **最后核对模具**：容模厚度、拉杆内距、开模行程都要放得下。

| 产品 | 常用机型 |
| --- | --- |
| 瓶盖、小家电件 | 120–200 吨 |
| 周转箱、汽车内饰 | 450–800 吨 |

> 把产品图纸发给供应商，可以请他们免费核算。
`,
  ],
]

/** The two characters in a row that a question shares with a text. */
const shared = (question: string, text: string) =>
  Array.from(question, (_, place) => question.slice(place, place + 2)).filter(
    (pair) => pair.length === 2 && text.includes(pair),
  ).length

/** What the outside model says to a question: about the trade, about the app, or which goods have that name. */
export function answerAbout({ products }: World, question: string) {
  const help = Object.values(helpTexts).map(([title, ...texts]) => ({ title, texts, fits: shared(question, title!) }))
  // The sort is stable, so among equal titles the one listed earlier in the help texts wins.
  const [best] = help.sort((a, b) => b.fits - a.fits)
  // At least three pairs must match: "怎么退款" gives 怎么, 么退 and 退款, so a title that only contains 退款
  // scores 1 and falls through.
  if (best && best.fits > 2) {
    return { thought: `用户在问平台的使用：${best.title}。\n\n`, answer: `${best.texts.join('\n\n')}\n` }
  }
  // The first matching row wins, so the order of rows matters: "缺料" also matches the bare 料 of the
  // materials row, and reaches the row about defects only because that stands earlier.
  const known = KNOWN.find(([about]) => about.test(question))
  if (known) return { thought: `${known[1]}\n\n`, answer: known[2] }
  // Takes the first three goods in list order that share two pairs or more, not the three closest.
  const named = products.filter(({ store_name }) => shared(question, store_name) > 1).slice(0, 3)
  const list = named.map(({ store_name, price, is_yijia }) => `- ${store_name}，${is_yijia ? '请询价' : `${price} 元`}`)
  return {
    thought: '这个问题不在我熟悉的范围里，先看看平台上有没有相关的商品。\n\n',
    answer: named.length
      ? `平台上有这些，可能是您要找的：\n\n${list.join('\n')}\n`
      : '这个我说不准。请写明材料、产品和产量，我再帮您分析；也可以发布求购，让工厂直接回答您。\n',
  }
}
