/** How far the recent followers and all of them are unfolded, over one list from the server that has the recent first. */
export interface Unfolded {
  recent: number
  all: number
}
export type Section = keyof Unfolded

export const PAGE = 10

interface Followers<Row> {
  rows: Row[]
  recentCount: number
  count: number
}

/** What the page draws: sections without anybody are left out. */
export function sectionsOf<Row>({ rows, recentCount, count }: Followers<Row>, unfolded: Unfolded) {
  const section = (name: Section, total: number) => {
    const shown = rows.slice(0, Math.min(unfolded[name], total))
    return { name, total, rows: shown, isAll: shown.length >= total }
  }
  return [section('recent', recentCount), section('all', count)].filter(({ total }) => total)
}
