/*
 * Requests for articles, help and documents. The helper after each GET follows the form of the
 * reply: takingRows for a bare array, takingList for a record with a list, and taking for a single
 * record. An article's detail first passes through identified with the number it was asked by, and
 * only then goes to its reader.
 */
import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readArticleDetail } from './readers/community'
import { readFile, readHelpCategory, readHelpArticle, readVersion } from './readers/content'
import { fill, identified, taking, takingList, takingRows } from './readers/fill'
import { readArticle, readArticleCategory } from './readers/posts'
import type { ArticleDetail } from './records/community'
import type { VersionArticle } from './records/content'
import type { HelpArticle, HelpCategory } from './records/help'
import type { ArticleCategory, ArticleRow } from './records/post'
import type { DocumentRow } from './records/search'

export const articleCategoryList = () =>
  get<ArticleCategory[]>('/api/article/category/lst').then(takingRows(readArticleCategory))
/**
 * The category goes into the path, and everything else, paging included, into the query.
 */
export const articleList = (data: Paging & { is_command?: number; cids?: string; title?: string }, categoryId: Id) =>
  get<Listed<ArticleRow>>(path`/api/article/lst/${categoryId}`, data).then(takingList(readArticle))
/** Also the text of an agreement. */
export const articleDetail = (articleId: Id) =>
  get<ArticleDetail>(path`/api/article/detail/${articleId}`)
    .then(identified({ article_id: articleId }))
    .then(taking(readArticleDetail))
/**
 * Another name for the same function, so a change to articleDetail also changes how agreements are
 * loaded.
 */
export const userAgree = articleDetail
/** What an offer's page shows; each kind of offer has its own record. */
export const speProduct = <Offer>(articleId: Id) => get<Offer>(path`/api/article/spe_product/${articleId}`)
export const getVersionlist = () => get<VersionArticle[]>('/api/article/version_list').then(takingRows(readVersion))

// Help and documents
export const helpCateory = () => get<HelpCategory[]>('/api/article/category/lst2').then(takingRows(readHelpCategory))
/**
 * Unlike articleList, the category travels in the query here, and paging may be left out.
 */
export const helpArticleList = (data: Partial<Paging> & { cate_id: Id; title?: string }) =>
  get<Listed<HelpArticle>>('/api/article/lstcate2', data).then(takingList(readHelpArticle))
export const documentDownloadList = (data: Paging) =>
  get<Listed<DocumentRow>>('/api/common/file_list', data).then(takingList(readFile))
/**
 * The expected shape is given to fill right here instead of in a reader of its own.
 */
export const documentDownloadVerify = (data: { file_id: Id }) =>
  get<{ can_download: number }>('/api/user/v2/is_download', data).then(
    taking((record) => fill(record, { can_download: 1 })),
  )
