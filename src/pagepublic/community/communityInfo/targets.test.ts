/*
 * Checks where the topic and the text of a post lead, comparing whole destinations, path and query
 * alike. Author and topic are shared by the rows, which vary the store flag and the exhibitor id.
 */
import { expect, test } from 'vitest'
import { textTarget, topicTarget } from './targets'

const author = { uid: 5, nickname: '', avatar: '', mer_id: 207 }
const topic = { topic_id: 602, topic_name: '缩水与飞边' }
const store = ['/pagePro/company/companyInfo/index', { merchantId: 207 }]
const posts = ['/pagepublic/find/searchResult/index', { tabbarIndex: 1, topicId: 602 }]

// With is_ruzhu 1 but no author there is no mer_id to open, so the topic falls back to the search
// and the text leads nowhere, as tiaozhuan_id is 0 too.
test.for([
  [1, 9, author, store, store],
  [1, 0, undefined, posts, undefined],
  [0, 9, author, posts, ['/pagepublic/exhibition/company/index', { id: 9 }]],
  [0, 0, author, posts, undefined],
] as const)('with a store %i and the exhibitor %i', ([is_ruzhu, tiaozhuan_id, author, byTopic, byText]) => {
  expect(topicTarget({ is_ruzhu, author, topic })).toEqual(byTopic)
  expect(textTarget({ is_ruzhu, author, tiaozhuan_id })).toEqual(byText)
})
