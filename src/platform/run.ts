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

/** Begins a run in a tab that has had one already, as tests do. */
export function startRun() {
  for (const restart of restarts) restart()
}
