/*
 * Checks how rows from the server become people in a list, with and without the record of the
 * person.
 */
import { expect, test } from 'vitest'
import { fan, followedPerson } from './people'

const person = { uid: 5, nickname: '调机老周', avatar: 'a.svg', count_fans: 12 }

test('people who have left keep their row, without a way to them', () => {
  const gone = { nickname: '用户已注销', avatar: '', fans: 0 }
  expect(followedPerson({ right_id: 5, is_fans: 0 })).toEqual(gone)
  expect(fan({})).toEqual({ ...gone, uid: undefined })
})

// The flag is turned round on the way: is_fans 0 from the server becomes true for the page, and 1
// becomes false.
test('the server marks whom the user no longer follows', () => {
  expect(followedPerson({ focus: person, right_id: 5, is_fans: 0 }).is_fans).toBe(true)
  expect(followedPerson({ focus: person, right_id: 5, is_fans: 1 }).is_fans).toBe(false)
})
