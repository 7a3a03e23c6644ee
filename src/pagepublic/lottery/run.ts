/** How long each cell stays lit, lap by lap, in ms. */
const LAPS = [90, 80, 70, 60, 50, 50, 50, 100, 150, 250]
const CELLS = 8
const LEAD_IN = 90
/** The result waits for so long after the last cell. */
export const REST = 500

export interface Step {
  /** Since the start, in ms. */
  at: number
  /** The cell that lights up, from 1. */
  cell: number
}

/** A run around the wheel that stops on a cell. It goes on from where the last one stopped, if there was one. */
export function planRun(stop: number, last?: number): Step[] {
  const steps: Step[] = []
  let at = 0
  const light = (cell: number, stays: number) => {
    steps.push({ at, cell })
    at += stays
  }
  for (let cell = (last ?? CELLS) + 1; cell <= CELLS; cell += 1) light(cell, LEAD_IN)
  LAPS.forEach((stays, lap) => {
    const end = lap === LAPS.length - 1 ? stop : CELLS
    for (let cell = 1; cell <= end; cell += 1) light(cell, stays)
  })
  return steps
}
