/*
 * Checks the first and last steps of planRun, which fix the start, length and end of a run.
 */
import { expect, test } from 'vitest'
import { planRun } from './run'

// After a stop on 3, cells 4 to 8 light up first: five times 90 ms make the 450.
test.for([
  ['the first cell ends the first run', 1, undefined, 5600, 1],
  ['the eighth takes longest', 8, undefined, 5600 + 7 * 250, 1],
  ['a later run goes on from the last stop', 1, 3, 450 + 5600, 4],
  ['and from the end of the ring at once', 2, 8, 5600 + 250, 1],
] as const)('%s', ([, stop, last, end, first]) => {
  const steps = planRun(stop, last)
  expect(steps[0]).toEqual({ at: 0, cell: first })
  expect(steps.at(-1)).toEqual({ at: end, cell: stop })
})
