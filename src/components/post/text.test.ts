/*
 * Checks where foldedText cuts. Fifty Chinese characters take 100 of 98, so 98 - 7 = 91 is left,
 * and 45 of them fill 90. Capitals count 1.5 each: 60 fit. The topic with its two signs takes 6.
 */
import { expect, test } from 'vitest'
import { foldedText } from './text'

test.for<[what: string, text: string, topic: string, shown: string]>([
  ['49 Chinese characters fit', '塑'.repeat(49), '', ''],
  ['one more does not', '塑'.repeat(50), '', '塑'.repeat(45)],
  ['98 small letters fit', 'a'.repeat(98), '', ''],
  ['small letters', 'a'.repeat(99), '', 'a'.repeat(91)],
  ['capitals are wider', 'A'.repeat(99), '', 'A'.repeat(60)],
  ['a topic takes its room', '塑'.repeat(47), '注塑', '塑'.repeat(42)],
  ['with a topic it just fits', '塑'.repeat(46), '注塑', ''],
  ['a topic that leaves no room folds nothing', '塑'.repeat(20), '塑'.repeat(50), ''],
  ['many short lines', '塑\n'.repeat(9), '', '塑\n'.repeat(9)],
  ['no half characters', `${'塑'.repeat(44)}👍${'塑'.repeat(9)}`, '', '塑'.repeat(44)],
])('%s', ([, text, topic, shown]) => {
  expect(foldedText(text, topic)).toBe(shown)
})
