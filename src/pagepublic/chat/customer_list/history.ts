import type { ChatMessage } from '@/api/records/chat'
import { KIND } from './kinds'

/** What was written in one go, under the time of its beginning. */
export interface Group {
  time: string
  children: ChatMessage[]
}

/** A longer silence, in seconds, begins a new group. */
const SILENCE = 300

const belongs = (message: ChatMessage, before?: ChatMessage) =>
  before !== undefined && message.send_time - before.send_time <= SILENCE

/** Takes messages out, and the time above them where none is left. */
export function dropMessages(groups: Group[], matches: (message: ChatMessage) => boolean) {
  for (const group of groups.filter(({ children }) => children.some(matches))) {
    group.children = group.children.filter((message) => !matches(message))
    if (!group.children.length) groups.splice(groups.indexOf(group), 1)
  }
}

/** Adds what has just been written. A notice removes the message that was taken back. */
export function addMessage(groups: Group[], message: ChatMessage) {
  const last = groups.at(-1)
  if (last && belongs(message, last.children.at(-1))) last.children.push(message)
  else groups.push({ time: message.create_time, children: [message] })
  if (message.msn_type !== KIND.recall) return
  dropMessages(groups, ({ service_log_id }) => String(service_log_id) === String(message.msn))
}

/** Cuts a page of the history into groups. */
export function toGroups(rows: ChatMessage[]) {
  const groups: Group[] = []
  for (const row of rows) addMessage(groups, row)
  return groups
}
