export interface Size {
  width: number
  height: number
}

export interface Point {
  x: number
  y: number
}

/** How a picture lies in its frame: its scale, and how far its centre is from the frame's. */
export interface View extends Point {
  scale: number
}

export const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

const scaled = (size: Size, scale: number): Size => ({ width: size.width * scale, height: size.height * scale })

/** The size at which a picture just fills the frame. */
export const cover = (picture: Size, frame: Size) =>
  scaled(picture, Math.max(frame.width / picture.width, frame.height / picture.height))

/** The largest size at which a picture fits into the frame. */
export const contain = (picture: Size, frame: Size) =>
  scaled(picture, Math.min(frame.width / picture.width, frame.height / picture.height))

/** Changes the scale while the point of the frame, measured from its centre, keeps showing the same spot. */
export function zoomAround(view: View, point: Point, scale: number): View {
  const ratio = scale / view.scale
  return { scale, x: point.x - (point.x - view.x) * ratio, y: point.y - (point.y - view.y) * ratio }
}

/** How far a picture of this size may leave the frame's centre before an edge of it comes in. */
export const reach = (picture: Size, frame: Size, scale = 1): Point => ({
  x: Math.max(0, (picture.width * scale - frame.width) / 2),
  y: Math.max(0, (picture.height * scale - frame.height) / 2),
})

/** The nearest view that leaves no gap where the picture could fill it. */
export function keepInside(view: View, picture: Size, frame: Size): View {
  const most = reach(picture, frame, view.scale)
  return { scale: view.scale, x: clamp(view.x, -most.x, most.x), y: clamp(view.y, -most.y, most.y) }
}

export const transformOf = ({ x, y, scale }: View) => `translate(${x}px, ${y}px) scale(${scale})`

/** The part of a picture, in its own pixels, that a frame shows of it. */
export function visiblePart(view: View, shown: Size, frame: Size, pixels: Size) {
  const density = pixels.width / (shown.width * view.scale)
  const width = frame.width * density
  const height = frame.height * density
  return {
    x: (pixels.width - width) / 2 - view.x * density,
    y: (pixels.height - height) / 2 - view.y * density,
    width,
    height,
  }
}
