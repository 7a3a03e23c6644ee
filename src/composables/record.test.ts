/*
 * Checks that a record keeps the newest answer when two loads overlap.
 */
import { expect, test } from 'vitest'
import { known, type Reply } from '@/services/request'
import { useRecord } from './record'

test('an older answer never replaces a newer one', async () => {
  const answers: ((reply: Reply<string>) => void)[] = []
  const record = useRecord(() => new Promise<Reply<string>>((resolve) => answers.push(resolve)))
  const loads = [record.load(), record.load()]
  answers[1]!(known('new'))
  await loads[1]
  // The first load is answered last, so 'old' arrives after 'new' and must change nothing.
  answers[0]!(known('old'))
  await loads[0]
  expect(record).toMatchObject({ data: 'new', status: 'ready' })
})
