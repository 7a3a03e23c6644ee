import type { Outline, PlanMark } from '@/api/records/exhibition'
import type { Point } from '@/utils/zoom'
import { isForSale } from './card'
import { boxOf, centreOf, holds } from './shapes'

export interface Look {
  edge?: string
  fill?: string
  /** Says that it is sold. */
  label?: boolean
}

const GREEN = '#19a255'
const CHOSEN: Look = { edge: GREEN, fill: 'rgba(0,255,0,0.3)' }
const SOLD = '已售'

/** Drawn on the picture already, or no booth. */
const isHidden = ({ no, is_zhanwei }: PlanMark) => !!no && !is_zhanwei

/** What the plan draws over its picture at a mark; nothing where the picture says it all. */
export function lookOf(mark: PlanMark, isChosen: boolean): Look {
  if (isHidden(mark) || mark.is_company_logo) return {}
  const label = !isForSale(mark) && !!mark.sku
  if (!mark.is_zhanwei) return { ...CHOSEN, label }
  if (isForSale(mark)) return isChosen ? CHOSEN : {}
  return { edge: GREEN, fill: '#88dd75', label }
}

/** The last of those under a point, which lies on top. */
export const markAt = (marks: PlanMark[], point: Point) => marks.findLast(({ ccords }) => holds(ccords, point))

const isOne = ({ svg_id }: PlanMark, id: string) => id !== '' && svg_id === id
export const boothOf = (marks: PlanMark[], id: string) => marks.find((mark) => isOne(mark, id))

interface Pin extends Point {
  isChosen: boolean
}

/** Where the one pin stands: on the chosen booth or on the one that is looked for, whichever comes last. */
export function pinOf(marks: PlanMark[], chosen: string, lookedFor: string): Pin | undefined {
  const mark = marks.findLast(
    (mark) => (isOne(mark, chosen) || isOne(mark, lookedFor)) && !isHidden(mark) && centreOf(mark.ccords),
  )
  return mark && { ...centreOf(mark.ccords)!, isChosen: isOne(mark, chosen) }
}

/** Shares of the smaller side. Two characters also have to fit into a square. */
const LABEL_SIZES = { rect: 0.6, circle: 0.3, polygon: 0.2 }

function labelSize({ ccords }: PlanMark) {
  const { w, h } = boxOf(ccords)!
  return Math.min(LABEL_SIZES[ccords!.type] * Math.min(w, h), 0.42 * w)
}

type Pen = CanvasRenderingContext2D

function drawOutline(pen: Pen, outline: Outline) {
  // Several times as fast as a path, and nearly all booths are rectangles.
  if (outline.type === 'rect') {
    const { x, y, w, h } = outline
    pen.fillRect(x, y, w, h)
    pen.strokeRect(x, y, w, h)
    return
  }
  pen.beginPath()
  if (outline.type === 'circle') pen.arc(outline.cx, outline.cy, outline.r, 0, 2 * Math.PI)
  else for (const { x, y } of outline.points) pen.lineTo(x, y)
  pen.closePath()
  pen.fill()
  pen.stroke()
}

/** Canvas pixels. What is smaller can't be read and is left out until the plan is closer. */
const READABLE = 7

/** Draws with so many canvas pixels for a px of the plan. */
export function drawMarks(pen: Pen, marks: PlanMark[], chosen: string, density: number) {
  const labelled: PlanMark[] = []
  pen.lineWidth = 2
  for (const mark of marks) {
    const { fill, edge, label } = lookOf(mark, isOne(mark, chosen))
    if (!fill || !edge || !boxOf(mark.ccords)) continue
    pen.fillStyle = fill
    pen.strokeStyle = edge
    drawOutline(pen, mark.ccords!)
    if (label && labelSize(mark) * density >= READABLE) labelled.push(mark)
  }
  pen.fillStyle = '#fff'
  pen.textAlign = 'center'
  pen.textBaseline = 'middle'
  let size = 0
  for (const mark of labelled) {
    // Setting a font costs more than drawing with it.
    if (size !== labelSize(mark)) {
      size = labelSize(mark)
      pen.font = `${size}px sans-serif`
    }
    const { x, y } = centreOf(mark.ccords)!
    pen.fillText(SOLD, x, y)
  }
}
