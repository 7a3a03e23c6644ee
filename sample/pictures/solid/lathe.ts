import { round, tone } from '../svg'
import { add, along, brightness, dot, each, unit } from './space'
import type { Axis, Point, Solid, View } from './space'

/** Steel mirrors the room, so its light and dark lie close together; glass shows its edges. */
export type Finish = 'paint' | 'steel' | 'glass'

type Turn = [distance: number, radius: number, colour?: string]

/**
 * Reads an outline such as `0 20, 30 20, 30 25 #ffffff`: distances along the axis, each with the radius there and,
 * where it differs, the colour of the stretch that ends there.
 */
const turnsOf = (outline: string) =>
  outline.split(',').map((turn): Turn => {
    const [distance = '', radius = '', colour] = turn.trim().split(' ')
    return [+distance, +radius, colour]
  })

export const scaled = (outline: string, length: number, radius: number) =>
  turnsOf(outline)
    .map(([distance, part, colour = '']) => `${distance * length} ${part * radius} ${colour}`)
    .join()

/** A round body as the camera sees it, in a frame of its own: x along its axis, y across. */
function lay(at: Point, axis: Axis, view: View) {
  const [dx, dy] = view.flat(along(axis))
  const stretch = Math.hypot(dx, dy)
  const angle = stretch < 0.01 ? 0 : Math.atan2(dy, dx)
  return {
    /** How long one unit of the axis looks. */
    stretch,
    /** How far the circles around the axis open. */
    squeeze: Math.abs(view.eye[axis]),
    across: add(add([0, 0, 0], view.right, -Math.sin(angle)), view.up, -Math.cos(angle)),
    place: `translate(${view.flat(at).map(round)})rotate(${round((angle * 180) / Math.PI)})`,
  }
}

function shade(colour: string, light: number, part: number, finish: Finish) {
  const lit = Math.max(0, light)
  if (finish === 'steel') return tone(colour, light * 0.46 - 0.36 + lit ** 6 * 0.75 + Math.cos(part * 9) * 0.13)
  if (finish === 'paint') return tone(colour, light * 0.46 - 0.2 + lit ** 9 * 0.28)
  const cover = Math.min(255, Math.round(70 + 150 * part ** 4 + 110 * lit ** 12))
  return tone(colour, lit ** 8 * 0.9 - part ** 4 * 0.25) + cover.toString(16)
}

/** Two discs on one axis and the skin between them; nothing when the nearer disc covers it all. */
function skin(from: number, r1: number, to: number, r2: number, squeeze: number) {
  const flat = squeeze < 0.02
  const lean = flat ? 0 : ((r1 - r2) * squeeze) / (to - from)
  if (!(lean > -1)) return ''
  if (lean >= 1) {
    const half = `${round(r1 * squeeze)} ${round(r1)} 0 0 1`
    return `M${round(from)} ${round(-r1)}A${half} ${round(from)} ${round(r1)}A${half} ${round(from)} ${round(-r1)}`
  }
  const rise = Math.sqrt(1 - lean * lean)
  const spot = (centre: number, radius: number, side: number) =>
    `${round(centre + radius * lean * squeeze)} ${round(side * radius * rise)}`
  const arc = (radius: number, other: number) =>
    flat || !radius ? 'L' : `A${round(radius * squeeze)} ${round(radius)} 0 ${+(radius > other)} ${+(to > from)} `
  return (
    `M${spot(from, r1, -1)}L${spot(to, r2, -1)}${arc(r2, r1)}${spot(to, r2, 1)}` +
    `L${spot(from, r1, 1)}${arc(r1, r2)}${spot(from, r1, -1)}`
  )
}

/** A body turned on a lathe, with grooves around it. */
export function turned(
  at: Point,
  axis: Axis,
  outline: string,
  colour: string,
  finish: Finish = 'paint',
  grooves?: string,
): Solid {
  const turns = turnsOf(outline)
  const widest = Math.max(...turns.map(([, radius]) => radius))
  const ends = turns.map(([distance]) => distance)
  return {
    low: each((part) => at[part] + (part === axis ? Math.min(...ends) : -widest)),
    high: each((part) => at[part] + (part === axis ? Math.max(...ends) : widest)),
    draw(view) {
      const { stretch, squeeze, across, place } = lay(at, axis, view)
      const towards = view.eye[axis]
      const facing = unit(add(view.eye, along(axis), -towards))

      const wall = (paint: string, slope: number) => {
        const parts = finish === 'paint' ? [-1, -0.5, 0, 0.6, 1] : [-1, -0.7, -0.35, 0, 0.5, 1]
        const stops = parts.map((part) => {
          const round = add(add([0, 0, 0], across, part), facing, Math.sqrt(1 - part * part))
          const light = dot(unit(add(round, along(axis), slope)), view.sun)
          return `${shade(paint, light, part, finish)}@${Math.round(50 + part * 50)}`
        })
        return `url(down ${stops.join(' ')})`
      }
      const capLight = brightness(along(axis, Math.sign(towards)), view)
      const clear = finish === 'glass' ? '70' : ''
      const cap = (paint: string) =>
        `url(slant ${tone(paint, capLight + 0.12)}${clear} ${tone(paint, capLight - 0.1)}${clear})`

      // From the far end to the near one, each stretch with the disc that closes it.
      const stretches = turns.slice(1).map((end, i) => ({ far: turns[i]!, near: end, paint: end[2] ?? colour }))
      if (towards < 0) stretches.reverse().forEach((one) => ([one.far, one.near] = [one.near, one.far]))
      const drawn = stretches.map(({ far: [start, r1], near: [end, r2], paint }, i) => {
        const [from, to] = [start * stretch, end * stretch]
        const covered = (stretches[i + 1]?.near[1] ?? -1) >= r2
        const lid =
          squeeze < 0.02 || covered || !r2
            ? ''
            : `<ellipse cx="${round(to)}" rx="${round(r2 * squeeze)}" ry="${round(r2)}" fill="${cap(paint)}"/>`
        const outer = start === end ? '' : skin(from, r1, to, r2, squeeze)
        // Slopes in steps, so that stretches share their gradients.
        const slope = Math.round(((r1 - r2) / (end - start)) * 2) / 2
        return (outer && `<path d="${outer}" fill="${wall(paint, slope)}"/>`) + lid
      })
      const rings = (grooves ? turnsOf(grooves) : []).map(([distance, radius]) => {
        const bend = squeeze < 0.02 ? 'L' : `A${round(radius * squeeze)} ${radius} 0 0 ${+(towards < 0)} `
        return `M${round(distance * stretch)} ${-radius}${bend}${round(distance * stretch)} ${radius}`
      })
      if (rings.length) {
        drawn.push(`<path d="${rings.join('')}" fill="none" stroke="#10183a" stroke-opacity=".4" stroke-width="2.5"/>`)
      }
      return `<g transform="${place}">${drawn.join('').replace(/ (?=-)/g, '')}</g>`
    },
  }
}

/** The mouth of a hollow body, where the light falls off inwards. */
export function mouth(at: Point, axis: Axis, radius: number, colour = '#5d6a7b'): Solid {
  const fill = `url(across ${tone(colour, -0.75)} ${tone(colour, -0.4)}@55 ${tone(colour, 0.25)})`
  return {
    ...turned(at, axis, `0 ${radius}, 0.3 ${radius}`, colour),
    draw(view) {
      const { squeeze, place } = lay(at, axis, view)
      const open = round(radius * squeeze)
      return open < 1 ? '' : `<ellipse transform="${place}" rx="${open}" ry="${round(radius)}" fill="${fill}"/>`
    },
  }
}
