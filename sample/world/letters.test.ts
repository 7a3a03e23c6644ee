/*
 * Checks letterOf with towns, Latin letters, a digit and an empty name together.
 */
import { expect, test } from 'vitest'
import { letterOf } from './letters'

test('names are found under the letter with which they are read', () => {
  const names = ['宁波海科', '流芯', '绿环', '锐恒', '厦门力臂', '重庆管业', 'abb', '3D打印', '']
  expect(names.map(letterOf).join('')).toBe('NLLRXCA##')
})
