import type { PlanNode } from '@/api/records/exhibition'
import { HALL } from './halls'

const SVG = 'http://www.w3.org/2000/svg'
const SHAPES = ['rect', 'polygon', 'path', 'line', 'text', 'tspan', 'g']

/** A booth or a hall that can be tapped. */
export interface Target {
  id: string
  x: number
  y: number
  width: number
  height: number
}

export interface Drawing {
  element: SVGElement
  /** Booths by their numbers, so that they need not be looked for among everything else on screen. */
  booths: Map<string, SVGElement>
  targets: Target[]
}

const isSafe = (name: string, value: string | number) =>
  name !== 'id' && !/^on/i.test(name) && !/^\s*(javascript|data):/i.test(String(value)) && /^[a-z][\w:.-]*$/i.test(name)

/** In px of the plan. */
const labelSize = (width: number) => (width < 1000 ? (width / 375) * 0.9 : width < 3000 ? 8 : 12)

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
  const booths = new Map<string, SVGElement>()
  const targets: Target[] = []
  const size = labelSize(width)

  function draw({ tagName, attr = {}, children, html }: PlanNode, into: SVGElement) {
    const id = String(attr.id ?? '')
    const [x = 0, y = 0, width = 0, height = 0] = [attr.x, attr.y, attr.width, attr.height].map(Number)
    if (id.includes(HALL) || isBooth(id)) targets.push({ id, x, y, width, height })
    if (SHAPES.includes(tagName)) {
      const element = create(tagName, attr, tagName === 'tspan' ? html : '')
      if (tagName === 'g' || tagName === 'text') for (const child of children ?? []) draw(child, element)
      into.append(element)
      if (isBooth(id)) booths.set(id, element)
    }
    if (isBooth(id) && !Number.isNaN(x + y)) {
      const style = `font-size: ${size}px;font-weight: bold;color: #666;`
      into.append(create('text', { x: x + 0.2 * size, y: y + 0.9 * size, style }, id))
    }
  }

  const element = create('svg', { width, height, viewBox: `0 0 ${width} ${height}` })
  for (const node of nodes) draw(node, element)
  return { element, booths, targets }
}

/** The last of those around a point, which lies on top. */
export const targetAt = (targets: Target[], at: { x: number; y: number }) =>
  targets.findLast(({ x, y, width, height }) => x < at.x && at.x < x + width && y < at.y && at.y < y + height)
