import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { typedAmount, typedCount, typedNumber } from '@/services/amount'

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
  await userEvent.type(field, text)
  expect([field.value, value]).toEqual([typed, typed])
  await userEvent.clear(field)
  await userEvent.fill(field, text)
  expect([field.value, value]).toEqual([pasted, pasted])
  field.remove()
})
