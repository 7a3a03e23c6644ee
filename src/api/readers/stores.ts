import type { Caller } from '../records/store'
import { fill, type Empty } from './fill'

// What the records of a store hold where the server says nothing.

const caller: Empty<Caller> = { create_time: '', user: { avatar: '', nickname: '', account: '', phone: '' } }

export const readCaller = (row: Caller) => fill(row, caller)
