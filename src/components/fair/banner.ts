import type { Fair } from '@/api/records/fair'

export type SlideKind = 'plan' | 'video' | 'cover'

export interface Slide {
  kind: SlideKind
  picture: string
  /** Its place among those of its kind. */
  place: number
}

/** What a fair shows of itself, in the order in which the page wants it. */
export function slidesOf(
  { pingmian_image2 = [], product }: Pick<Fair, 'pingmian_image2' | 'product'>,
  order: SlideKind[],
) {
  const pictures: Record<SlideKind, string[]> = {
    plan: pingmian_image2,
    video: product.video_link ? [product.video_first_url] : [],
    cover: product.slider_image,
  }
  return order.flatMap((kind) => pictures[kind].map((picture, place): Slide => ({ kind, picture, place })))
}

interface Counter {
  title: string
  /** The slide to which it leads. */
  first: number
  current: number
  count: number
  isShown: boolean
}

/** Counts the floor plans apart from the covers, to which the video belongs; in the order of the slides. */
export function countersOf(slides: Slide[], shown: number): Counter[] {
  const isPlan = (slide?: Slide) => slide?.kind === 'plan'
  const counters = [
    { title: '展会平面图', own: slides.filter(isPlan) },
    { title: '封面', own: slides.filter((slide) => !isPlan(slide)) },
  ].flatMap(({ title, own }) => {
    if (!own.length) return []
    const current = own.indexOf(slides[shown]!)
    return [
      {
        title,
        first: slides.indexOf(own[0]!),
        current: Math.max(current, 0) + 1,
        count: own.length,
        isShown: current >= 0,
      },
    ]
  })
  return counters.sort((one, other) => one.first - other.first)
}
