import { perRun } from './run'

type Listener<Data = unknown> = (data: Data) => void

/** Named events. Every listener hears an event before `emit` returns, in the order of subscription. */
export function createBus<Name extends string>() {
  const state = perRun(() => ({ listeners: [] as { name: Name; call: Listener }[] }))

  const drop = (matches: (entry: (typeof state.listeners)[number]) => boolean) => {
    state.listeners = state.listeners.filter((entry) => !matches(entry))
  }

  return {
    /** Gives a function that ends the subscription. */
    on<Data = unknown>(name: Name, call: Listener<Data>) {
      const entry = { name, call: call as Listener }
      state.listeners.push(entry)
      return () => drop((other) => other === entry)
    },
    /** Ends this listener's subscription, and nobody else's. */
    off: <Data = unknown>(name: Name, call: Listener<Data>) =>
      drop((entry) => entry.name === name && entry.call === call),
    emit(name: Name, data?: unknown) {
      for (const entry of state.listeners.filter((entry) => entry.name === name)) {
        try {
          entry.call(data)
        } catch (error) {
          // One listener's fault must not keep the event from the others.
          reportError(error)
        }
      }
    },
  }
}

/** What the live connection tells the whole app. */
export const events = createBus<'WS_OPEN' | 'WS_MESSAGE'>()
