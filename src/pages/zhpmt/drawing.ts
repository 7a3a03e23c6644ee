import type { PlanNode } from '@/api/records/exhibition'
import type { Box } from '@/components/plan/shapes'
import { HALL } from './halls'

const SVG = 'http://www.w3.org/2000/svg'
const SHAPES = ['rect', 'polygon', 'path', 'line', 'text', 'tspan', 'g']

/** A booth or a hall that can be tapped. */
export interface Target extends Box {
  id: string
}

export interface Drawing {
  element: SVGElement
  /** The shape of each booth and its number, so that they need not be looked for among everything else on screen. */
  booths: Map<string, { shape?: SVGElement; number?: SVGElement }>
  targets: Target[]
  /** Each draws one node and gives its id. All at once they would hold up the finger. */
  steps: Generator<string>
}

const isSafe = (name: string, value: string | number) =>
  name !== 'id' && !/^on/i.test(name) && !/^\s*(javascript|data):/i.test(String(value)) && /^[a-z][\w:.-]*$/i.test(name)

/** What can be read on the whole plan, as a share of its width, is large enough on every booth. */
const LARGEST = 0.022
/** As large as the booth allows. A letter is about 0.6 of its size wide. */
const numberSize = (id: string, w: number, h: number) => Math.min(0.4 * h, (0.92 * w) / (0.62 * id.length))

function create(name: string, attributes: Record<string, string | number> = {}, text = '') {
  const element = document.createElementNS(SVG, name)
  for (const [name, value] of Object.entries(attributes)) {
    if (isSafe(name, value)) element.setAttribute(name, String(value))
  }
  element.textContent = text
  return element
}

/** Draws a plan as the server describes it. Nothing in it can run or lead anywhere. */
export function drawPlan(nodes: PlanNode[], width: number, height: number, isBooth: (id: string) => boolean): Drawing {
  const booths: Drawing['booths'] = new Map()
  const targets: Target[] = []

  function* draw(nodes: PlanNode[], into: SVGElement): Generator<string> {
    for (const { tagName, attr = {}, children, html } of nodes) {
      const id = String(attr.id ?? '')
      const [x = 0, y = 0, w = 0, h = 0] = [attr.x, attr.y, attr.width, attr.height].map(Number)
      if (id.includes(HALL) || isBooth(id)) targets.push({ id, x, y, w, h })
      let shape, number
      if (SHAPES.includes(tagName)) {
        shape = create(tagName, attr, tagName === 'tspan' ? html : '')
        into.append(shape)
        if (tagName === 'g' || tagName === 'text') yield* draw(children ?? [], shape)
      }
      if (isBooth(id)) {
        shape?.classList.add('booth')
        if (w > 0 && h > 0) {
          const style = `--size: ${Math.min(LARGEST * width, numberSize(id, w, h))}`
          number = create('text', { x: x + w / 2, y: y + h / 2, style, class: 'number' }, id)
          into.append(number)
        }
        booths.set(id, { shape, number })
      }
      yield id
    }
  }

  const element = create('svg', { width, height, viewBox: `0 0 ${width} ${height}` })
  return { element, booths, targets, steps: draw(nodes, element) }
}

/** The last of those around a point, which lies on top. */
export const targetAt = (targets: Target[], at: { x: number; y: number }) =>
  targets.findLast(({ x, y, w, h }) => x < at.x && at.x < x + w && y < at.y && at.y < y + h)
