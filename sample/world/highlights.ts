/*
 * Makes up the pictures and films of fairs, groups them into albums and takes in what users
 * upload. createHighlights derives its rows from product ids and positions, so the same calendar
 * gives the same rows. They live in world.highlights, which albumsOf counts by fair, while
 * highlightRow and ownHighlights cut single rows down to what a client gets. addHighlight puts new
 * rows at the front of that list, so the next call of albumsOf counts them too.
 */
import type { Album, Highlight, OwnHighlight } from '../../src/api/records/highlight'
import { highlightPicture, logoPicture, sampleVideo } from '../pictures'
import { SCENES, shapeOf } from '../pictures/magazine/highlights'
import type { World } from '.'
import { boothRowsOf } from './exhibits'
import { createFairCalendar } from './fairCalendar'
import { FAIR } from './fairs'
import { sum } from './money'
import type { Person } from './people'
import { pick } from './rows'
import { dateText, DAY } from './time'

interface KeptHighlight extends Omit<Highlight, 'is_star'> {
  product_id: number
  kind: string
  video_first_url: string
  download_count: number
  /** Who has starred it. */
  stars: Set<number>
  /** Who has added it; a photographer of the fair when left out. */
  uid?: number
}

/** What the scenes of the pictures show, in their order. */
const KIND_OF_SCENE = [1, 2, 3, 4, 5, 2, 3]
export const kinds = ['开幕现场', '展台风采', '新品演示', '论坛活动', '观众合影', '观众上传'].map((name, place) => ({
  name,
  type: String(place + 1),
}))
/**
 * Uploads take the last kind, now "6", so a further kind belongs before 观众上传 and after the five
 * that KIND_OF_SCENE points to by number.
 */
const OF_VISITORS = String(kinds.length)

const PICTURES = 17
const FILMS = 5
/** Albums open while the stands are being built. */
const AHEAD = 14 * DAY

/** Of every fair that has been, or is about to begin. */
export function createHighlights(now: number) {
  const fairs = createFairCalendar(now).filter(({ start }) => start < now + AHEAD)
  return fairs.flatMap(({ product_id }, place) => {
    // Between 17 and 39 pictures and up to five films, which come after the pictures. Product
    // 22601 gets 17 + 13 = 30 pictures and 1 + 1 = 2 films, at 30 and 31.
    const pictures = PICTURES + ((product_id * 7) % 23)
    const films = product_id % 4 ? 1 + (product_id % FILMS) : 0
    return Array.from({ length: pictures + films }, (_, at): KeptHighlight => {
      const isFilm = at >= pictures
      // Starts at 1 and moves on by five for each fair, so neighbours share pictures: number 6 is
      // the sixth of the first fair and the first of the second.
      const number = 1 + place * 5 + at
      const [width, height] = shapeOf(number)
      // No fair has more than 44 rows, so steps of 100 keep the ids of two fairs apart.
      return {
        huaxv_id: 41_000 + place * 100 + at,
        product_id,
        width,
        height,
        type: isFilm ? 2 : 1,
        kind: String(KIND_OF_SCENE[(number - 1) % SCENES]),
        thumb_image: highlightPicture(number, 'thumb'),
        middle_image: highlightPicture(number, 'middle'),
        image: highlightPicture(number),
        size: Math.round((1.4 + ((number * 37) % 53) / 10) * 1024 * 1024),
        video: isFilm ? sampleVideo : '',
        video_first_url: isFilm ? highlightPicture(number, 'thumb') : '',
        star_count: (number * 11) % 47,
        download_count: (number * 29) % 120,
        stars: new Set(),
      }
    })
  })
}

/** The latest fair first. */
export const albumsOf = (world: World): Album[] =>
  createFairCalendar(world.now())
    .reverse()
    .flatMap((event) => {
      const { product_id, store_name, start, image, sales } = event
      const own = world.highlights.filter((highlight) => highlight.product_id === product_id)
      const films = own.filter(({ type }) => type === 2)
      // Fairs without a row get no album, such as those that begin later than AHEAD allows.
      if (!own.length) return []
      return {
        product_id,
        image,
        zhanhui_name: store_name,
        start_date: dateText(start),
        avatar: logoPicture(product_id),
        care_count: event.label === FAIR.label ? boothRowsOf(world, event).length : 0,
        video_count: films.length,
        image_count: own.length - films.length,
        visit_count: Math.round(sales * 0.6),
        star_count: sum(own, (row) => row.star_count),
        download_count: sum(own, (row) => row.download_count),
        share_count: 12 + (product_id % 60),
      }
    })

export const highlightRow = (highlight: KeptHighlight, person?: Person): Highlight => ({
  ...pick(highlight, 'huaxv_id', 'type', 'thumb_image', 'middle_image', 'image', 'size', 'width', 'height'),
  ...pick(highlight, 'video', 'star_count'),
  is_star: Number(person !== undefined && highlight.stars.has(person.user.uid)),
})

/**
 * Rows that createHighlights made have no uid and so match nobody.
 */
export const ownHighlights = ({ highlights }: World, { user }: Person): OwnHighlight[] =>
  highlights
    .filter(({ uid }) => uid === user.uid)
    .map((own) => pick(own, 'huaxv_id', 'size', 'image', 'thumb_image', 'video', 'video_first_url', 'width', 'height'))

type Added = Pick<KeptHighlight, 'product_id' | 'image' | 'size'> &
  Partial<Pick<KeptHighlight, 'video' | 'width' | 'height'>>

/** Puts what a user has uploaded into the fair's album. */
export function addHighlight(world: World, { user }: Person, added: Added) {
  // The order of the spread matters: video, width and height are defaults that the upload may
  // replace, while what follows it, such as uid and kind, cannot be set from outside.
  world.highlights.unshift({
    video: '',
    width: 0,
    height: 0,
    ...added,
    uid: user.uid,
    huaxv_id: world.nextId(),
    kind: OF_VISITORS,
    type: added.video ? 2 : 1,
    thumb_image: added.image,
    middle_image: added.image,
    video_first_url: added.video ? added.image : '',
    star_count: 0,
    download_count: 0,
    stars: new Set(),
  })
}
