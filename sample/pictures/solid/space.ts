import { round } from '../svg'

/** x runs to the right, y away from the viewer, z up. */
export type Point = readonly [x: number, y: number, z: number]
export type Axis = 0 | 1 | 2
export type Spot = [x: number, y: number]

export interface View {
  /** Where a point falls in the picture. */
  flat(point: Point): Spot
  /** Towards the viewer. */
  eye: Point
  right: Point
  up: Point
  /** Towards the lamp, which moves with the camera. */
  sun: Point
}

export interface Solid {
  low: Point
  high: Point
  draw(view: View): string
}

export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2]
export const add = (a: Point, b: Point, times = 1): Point => [
  a[0] + b[0] * times,
  a[1] + b[1] * times,
  a[2] + b[2] * times,
]
export const unit = (a: Point) => add([0, 0, 0], a, 1 / Math.hypot(...a))

const axes: Axis[] = [0, 1, 2]
export const otherAxes = (axis: Axis) => axes.filter((other) => other !== axis) as [Axis, Axis]

/** A point made axis by axis. */
export const each = (part: (axis: Axis) => number): Point => [part(0), part(1), part(2)]
export const along = (axis: Axis, length = 1) => each((part) => (part === axis ? length : 0))

/** A camera far away, turned and raised by degrees. */
export function camera(turn: number, raise: number): View {
  const [yaw, pitch] = [(turn * Math.PI) / 180, (raise * Math.PI) / 180]
  const right: Point = [Math.cos(yaw), Math.sin(yaw), 0]
  const eye: Point = [Math.sin(yaw) * Math.cos(pitch), -Math.cos(yaw) * Math.cos(pitch), Math.sin(pitch)]
  const up: Point = [-Math.sin(yaw) * Math.sin(pitch), Math.cos(yaw) * Math.sin(pitch), Math.cos(pitch)]
  const sun = unit(each((axis) => 0.75 * up[axis] + 0.6 * eye[axis] - 0.55 * right[axis]))
  return { eye, right, up, sun, flat: (point) => [dot(point, right), -dot(point, up)] }
}

/** How much lighter or darker than its colour a side looks. */
export const brightness = (normal: Point, view: View) => dot(normal, view.sun) * 0.42 - 0.16

export const polygon = (spots: Spot[]) => `M${spots.flat().map(round).join(' ')}z`.replaceAll(' -', '-')

export function frameOf(spots: Spot[]) {
  const [xs, ys] = [spots.map(([x]) => x), spots.map(([, y]) => y)]
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) }
}
