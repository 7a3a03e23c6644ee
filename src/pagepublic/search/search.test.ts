/*
 * Checks that the search page sends a word to the results that belong to where it was opened from,
 * and remembers it. A store's id has to travel along with the word.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { readStored } from '@/platform/storage'
import { SEARCHED } from '@/services/searchHistory'
import { arriveAt, openApp } from '../../../test/app'

/**
 * Holds "&", "=", "#" and a space: put into an address unencoded, it would break into several
 * parameters and lose its end.
 */
const word = 'PE&level=1 # 料'

test.for<[opener: string, query: string, route: string, handed: object]>([
  ['the home tab', '', 'pagepublic/result/index', { search: word }],
  ['the mall', '?type=shop', 'pagepublic/searchcon/index', { search: word }],
  [
    'a store',
    '?type=store&merchantId=207',
    'pagePro/company/companySearchResult/index',
    { search: word, merchantId: '207' },
  ],
])('from %s a word is searched for there', async ([, query, route, handed]) => {
  await openApp({ path: `/pagepublic/search/index${query}` })
  // The spaces around the word must be gone both from the query and from the stored history.
  await page.getByRole('searchbox').fill(` ${word} `)
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await arriveAt(route)
  expect(topPage()!.query).toEqual(handed)
  expect(readStored(SEARCHED)).toEqual([word])
})
