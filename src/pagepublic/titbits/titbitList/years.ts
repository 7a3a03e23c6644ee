import type { Album } from '@/api/records/highlight'

/** How high the year bar is, under which the top of an album must not hide, in the design's units. */
export const BAR = 84

interface YearBlock {
  year: string
  children: Album[]
}

const yearOf = ({ start_date }: Album) => start_date.slice(0, 4)

/** Albums as they come, with a new block wherever the year changes. */
export function blocksOf(albums: Album[]) {
  const blocks: YearBlock[] = []
  for (const album of albums) {
    const year = yearOf(album)
    if (blocks.at(-1)?.year === year) blocks.at(-1)!.children.push(album)
    else blocks.push({ year, children: [album] })
  }
  return blocks
}

const countIn = (blocks: YearBlock[]) => blocks.reduce((count, { children }) => count + children.length, 0)

/** The year whose albums are at the top, when each is `height` px high and the bar covers `bar` px. */
export const yearAt = (blocks: YearBlock[], top: number, height: number, bar: number) =>
  blocks.find((_, place) => countIn(blocks.slice(0, place + 1)) * height - bar > top)?.year

/** Where a block begins. */
export const topOf = (blocks: YearBlock[], place: number, height: number, bar: number) =>
  place ? countIn(blocks.slice(0, place)) * height - bar : 0
