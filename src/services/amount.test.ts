/*
 * Checks how typed numbers are corrected, feeding a real input field key by key and then all at
 * once, and calling the cap on sums directly.
 */
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { atMost, typedAmount, typedCount, typedNumber } from '@/services/amount'

test.each([
  [typedAmount, '12.5', '12.5', '12.5'],
  [typedAmount, '007', '7', '7'],
  [typedAmount, '12.345', '12.34', ''],
  [typedAmount, '-5', '', ''],
  [typedCount, '1.5', '1', ''],
  [typedNumber, '0.125', '0.125', '0.125'],
  [typedNumber, '1e3', '1', ''],
])('%o makes no other number of "%s"', async (take, text, typed, pasted) => {
  const field = document.body.appendChild(document.createElement('input'))
  let value = ''
  field.addEventListener('input', (event) => {
    value = take(event, value)
  })
  // Keys come singly: of "-5" the "-" is refused, and the "5" right after it is refused too.
  await userEvent.type(field, text)
  expect([field.value, value]).toEqual([typed, typed])
  await userEvent.clear(field)
  // The text arrives whole, so one wrong character refuses all of it and the cleared field stays
  // empty.
  await userEvent.fill(field, text)
  expect([field.value, value]).toEqual([pasted, pasted])
  field.remove()
})

test.each([
  ['99', '100.00', '99'],
  ['1000', '99.50', '99.50'],
  ['9', '10.00', '9'],
  ['100', '100.00', '100.00'],
  ['', '10.00', ''],
])('of %s with %s there is left %s', (typed, most, left) => {
  // Compared as numbers, "100" reaches "100.00" and takes its spelling.
  expect(atMost(typed, most, '最多').typed).toBe(left)
})
