/*
 * Supplies the colour type and the small parts that product models share. Most helpers turn a
 * position and a few sizes into solids by scaling a unit profile, written as pairs of distance
 * along the axis and radius, with an optional colour on a pair. Axis 0 runs along x, 1 along y and
 * 2 upwards.
 */
import { add, along, box, mouth, scaled, turned, type Axis, type Finish, type Point } from '../solid'

/** The colours of one product's series. */
export interface Look {
  body: string
  /**
   * Also colours the close-up marks, the offer banner and one studio background, so it must work
   * beyond the model itself.
   */
  main: string
  dark: string
}

export const steel = '#b3bdca'

/** A pipe, open at both ends. */
export function tube(
  at: Point,
  axis: Axis,
  length: number,
  radius: number,
  wall: number,
  colour: string,
  finish?: Finish,
) {
  // The wall must be thinner than the radius. The first opening sits 0.3 outside the pipe's start,
  // the other exactly at its end.
  return [
    turned(at, axis, `0 ${radius}, ${length} ${radius}`, colour, finish),
    mouth(add(at, along(axis, -0.3)), axis, radius - wall),
    mouth(add(at, along(axis, length)), axis, radius - wall),
  ]
}

export const motor = (at: Point, axis: Axis, length: number, radius: number, colour: string) =>
  turned(
    at,
    axis,
    scaled('0 1, .82 1, 1 .8', length, radius),
    colour,
    'paint',
    scaled('.14 1, .27 1, .4 1, .53 1, .66 1, .78 1', length, radius),
  )

/** A steel barrel with heater bands around it. */
export function barrel(at: Point, length: number, radius: number, bands: number) {
  // One unit is one band's share of the length. With length 94 and 4 bands a share is 23.5, so
  // band 1 runs from 28.2 to 44.65.
  const band = (i: number) =>
    scaled(`${i + 0.2} 1, ${i + 0.2} 1.35, ${i + 0.9} 1.35 #c98f55, ${i + 0.9} 1`, length / bands, radius)
  return turned(
    at,
    0,
    [`0 ${radius}`, ...Array.from({ length: bands }, (_, i) => band(i)), `${length} ${radius}`].join(),
    steel,
  )
}

/**
 * The outlet is at z and size is the bin's radius, so size 30 stands 65.4 high.
 */
export const hopper = (x: number, y: number, z: number, size: number, colour: string, lid: string) =>
  turned(
    [x, y, z],
    2,
    scaled(`0 .24, .2 .24, .9 1, 1.9 1, 1.9 1.06, 2.02 1.06 ${lid}, 2.18 .5 ${lid}`, size, size),
    colour,
  )

/** The four corners of a rectangle. */
export const corners = (left: number, front: number, width: number, depth: number) =>
  [0, 1, 2, 3].map((i): [number, number] => [left + (i % 2) * width, front + (i > 1 ? depth : 0)])

/**
 * Subtracting the thickness keeps the legs' outer faces inside the given rectangle.
 */
export const legs = (
  x: number,
  y: number,
  width: number,
  depth: number,
  height: number,
  thick: number,
  colour: string,
) =>
  corners(x, y, width - thick, depth - thick).map(([left, front]) =>
    box([left, front, 0], [thick, thick, height], colour),
  )

/**
 * Wheels touch z 0, so a body resting on them starts at twice the radius.
 */
export const castors = (x: number, y: number, width: number, depth: number, radius = 9) =>
  corners(x + radius, y, width - radius * 2, depth - 8).map(([left, front]) =>
    turned([left, front, radius], 1, `0 ${radius}, 8 ${radius}`, '#2b3340'),
  )

export const beacon = (x: number, y: number, z: number) =>
  turned([x, y, z], 2, '0 2, 12 2, 12 5, 20 5 #3fbf5f, 28 5 #f7b52c, 36 5 #e8443a', steel)

/**
 * Returns markup for a face, not solids.
 */
export const bolts = (radius: number, ...spots: [number, number][]) =>
  spots.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(slant #f4f7fa #5b6675)"/>`).join('')
