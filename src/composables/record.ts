import { reactive, watch } from 'vue'
import { dropToast } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { isRefusal, type Reply } from '@/services/request'
import { useLoader } from './loader'

export interface RecordState<Data> {
  /** What the page shows; it stays while it is fetched again. */
  data: Data | undefined
  /** Without data: it is on its way, could not be fetched, or the server doesn't give it. */
  status: 'loading' | 'ready' | 'failed' | 'gone'
  /** The server's reason for not giving it. */
  reason: string
  /** Fetches it, again too. Of several answers the newest counts. */
  load(): Promise<void>
}

/** The one record that a page is about. Draw the page inside `PageState`, which shows the rest of its life. */
export function useRecord<Data>(fetch: () => Promise<Reply<Data | undefined>> | false): RecordState<Data> {
  let newest = 0
  const state = reactive({
    data: undefined,
    status: 'loading',
    reason: '',
    load: useLoader(async () => {
      const request = ++newest
      if (!state.data) state.status = 'loading'
      try {
        const reply = await fetch()
        if (!reply || request !== newest) return
        // Some things that are gone are answered with nothing.
        const data = reply.data ?? undefined
        Object.assign(state, { data, status: data === undefined ? 'gone' : 'ready', reason: '' })
      } catch (error) {
        if (request !== newest) return
        // What could only not be fetched again stands on; what is refused by now is gone.
        if (isRefusal(error)) {
          Object.assign(state, { data: undefined, status: 'gone', reason: error.message })
          dropToast(error.message)
        } else if (!state.data) state.status = 'failed'
        throw error
      }
    }),
  }) as RecordState<Data>
  return state
}

const asTexts = (data: object = {}) =>
  Object.fromEntries(Object.entries(data).map(([field, value]) => [field, JSON.stringify(value)]))

/**
 * Keeps what the user changes in a record before he sends it. When the phone has ended the app, or another record takes
 * its place, the fields that he has changed come back, save the `secret` ones; the others are as they are by then.
 */
export function keepChanges<Data extends object>(
  name: string,
  record: () => Data | undefined,
  secret: (keyof Data)[] = [],
) {
  const changed = kept<Record<string, unknown>>(name, {})
  let start = asTexts()
  watch(
    record,
    (data) => {
      start = asTexts(data)
      if (data) Object.assign(data, changed.value)
    },
    { flush: 'sync', immediate: true },
  )
  watch(
    record,
    (data) => {
      const isChanged = ([field, text]: [string, string]) =>
        text !== start[field] && !secret.includes(field as keyof Data)
      const texts = Object.entries(asTexts(data)).filter(isChanged)
      changed.value = Object.fromEntries(texts.map(([field, text]) => [field, JSON.parse(text) as unknown]))
    },
    { deep: true },
  )
}

/** The same for one that the server gives. */
export function useEdited<Data extends object>(
  name: string,
  fetch: () => Promise<Reply<Data | undefined>> | false,
  secret?: (keyof Data)[],
): RecordState<Data> {
  const record = useRecord(fetch)
  keepChanges(name, () => record.data, secret)
  return record
}
