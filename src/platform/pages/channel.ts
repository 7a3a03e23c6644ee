/**
 * Links a page and its opener through two inboxes: each end emits into the other's inbox and
 * listens on its own. What arrives under a name that nobody listens to waits there, oldest first,
 * until a listener is added. Once the channel has ended, neither end can emit, though what already
 * waits still reaches a later listener.
 */
type Listener = (data: unknown) => void

/** One end of the line between a page and the page that opened it. */
export interface ChannelEnd {
  /** Sends a copy of plain data to the other end; it waits there until somebody listens. */
  emit(name: string, data?: unknown): void
  on<Data = unknown>(name: string, listener: (data: Data) => void): void
  once<Data = unknown>(name: string, listener: (data: Data) => void): void
}

export function createChannel() {
  let ended = false

  const inbox = () => {
    const listeners = new Map<string, { call: Listener; once: boolean }[]>()
    const waiting = new Map<string, unknown[]>()
    const deliver = (name: string, data: unknown) => {
      const present = listeners.get(name) ?? []
      // Listeners for one time are dropped before the calls, so one that causes the same name to
      // be sent again isn't called twice.
      listeners.set(
        name,
        present.filter((entry) => !entry.once),
      )
      for (const entry of present) entry.call(data)
    }
    return {
      take(name: string, data: unknown) {
        if (listeners.get(name)?.length) deliver(name, data)
        else waiting.set(name, [...(waiting.get(name) ?? []), data])
      },
      listen(name: string, call: Listener, once: boolean) {
        listeners.set(name, [...(listeners.get(name) ?? []), { call, once }])
        const held = waiting.get(name) ?? []
        // With 1 and 2 waiting, `once` takes 1 and leaves 2 for the next listener; `on` takes
        // both.
        waiting.set(name, once ? held.slice(1) : [])
        for (const data of once ? held.slice(0, 1) : held) deliver(name, data)
      },
    }
  }

  const toPage = inbox()
  const toOpener = inbox()
  const end = (own: ReturnType<typeof inbox>, other: ReturnType<typeof inbox>): ChannelEnd => ({
    emit(name, data) {
      // `undefined` goes round the copy, since JSON has no text for it and parsing would throw.
      if (!ended) other.take(name, data === undefined ? undefined : JSON.parse(JSON.stringify(data)))
    },
    on: (name, listener) => own.listen(name, listener as Listener, false),
    once: (name, listener) => own.listen(name, listener as Listener, true),
  })

  return {
    opener: end(toOpener, toPage),
    page: end(toPage, toOpener),
    end: () => {
      ended = true
    },
  }
}
