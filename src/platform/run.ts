const restarts: (() => void)[] = []

/** State of a module that starts afresh with every run of the app. */
export function perRun<State extends object>(make: () => State): State {
  const state = make()
  restarts.push(() => {
    for (const key of Object.keys(state)) delete (state as Record<string, unknown>)[key]
    Object.assign(state, make())
  })
  return state
}

let runs = 0
/** Gives a function that tells later whether the same run goes on. */
export function followRun() {
  const run = runs
  return () => run === runs
}

/** Begins a run in a tab that has had one already, as tests do. */
export function startRun() {
  runs += 1
  for (const restart of restarts) restart()
}
