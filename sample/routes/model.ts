import { streamSSE } from 'hono/streaming'
import type { Routes } from '../server'

const THOUGHT = '用户想知道怎么选设备，我从材料、产品重量和产量三个方面来回答。\n\n'
const ANSWER = `选注塑机可以按下面三步来：

1. **先算锁模力**：产品投影面积（cm²）× 型腔压力，再留 10% 的余量。PP、PE 取 0.3 吨/cm²，PC 取 0.5 吨/cm²。
2. **再看注射量**：产品连同流道的重量，占理论注射量的 *30%–80%* 最稳定。
3. **最后核对模具**：容模厚度、拉杆内距、开模行程都要放得下。

| 产品 | 常用机型 |
| --- | --- |
| 瓶盖、小家电件 | 120–200 吨 |
| 周转箱、汽车内饰 | 450–800 吨 |

> 把产品图纸发给供应商，可以请他们免费核算。
`

/** The stand-in for the outside model service. It thinks aloud, then answers, a few characters at a time. */
export default ((app) => {
  app.post('/sample/model/v1/chat/completions', (context) =>
    streamSSE(context, async (stream) => {
      const say = async (field: 'reasoning_content' | 'content', text: string) => {
        for (const piece of text.match(/[^]{1,4}/g) ?? []) {
          await stream.writeSSE({ data: JSON.stringify({ choices: [{ delta: { [field]: piece } }] }) })
          await stream.sleep(12)
        }
      }
      await say('reasoning_content', THOUGHT)
      await say('content', ANSWER)
      await stream.writeSSE({ data: '[DONE]' })
    }),
  )
}) satisfies Routes
