import { perRun } from './run'

type Listener<Data = unknown> = (data: Data) => void

/** Named events. Every listener hears an event before `emit` returns, in the order of subscription. */
export function createBus<Name extends string>() {
  const state = perRun(() => ({ listeners: [] as { name: Name; call: Listener; once: boolean }[] }))

  const add = (name: Name, call: Listener, once: boolean) => {
    const entry = { name, call, once }
    state.listeners.push(entry)
    return () => drop((other) => other === entry)
  }
  const drop = (matches: (entry: (typeof state.listeners)[number]) => boolean) => {
    state.listeners = state.listeners.filter((entry) => !matches(entry))
  }

  return {
    /** Both give a function that ends the subscription. */
    on: <Data = unknown>(name: Name, call: Listener<Data>) => add(name, call as Listener, false),
    once: <Data = unknown>(name: Name, call: Listener<Data>) => add(name, call as Listener, true),
    /** Ends this listener's subscription, and nobody else's. */
    off: <Data = unknown>(name: Name, call: Listener<Data>) =>
      drop((entry) => entry.name === name && entry.call === call),
    emit(name: Name, data?: unknown) {
      for (const entry of state.listeners.filter((entry) => entry.name === name)) {
        if (entry.once) drop((other) => other === entry)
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
