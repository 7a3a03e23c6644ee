import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readArticleDetail } from './readers/community'
import { demanding, taking, takingList } from './readers/fill'
import { readArticle, readArticleCategories } from './readers/posts'
import type { ArticleDetail } from './records/community'
import type { VersionArticle } from './records/content'
import type { HelpArticle, HelpCategory } from './records/help'
import type { ArticleCategory, ArticleRow } from './records/post'
import type { DocumentRow } from './records/search'

export const articleCategoryList = (isLoading?: boolean) =>
  get<ArticleCategory[]>('/api/article/category/lst', undefined, isLoading).then(taking(readArticleCategories))
export const articleList = (
  data: Paging & { is_command?: number; cids?: string; title?: string },
  categoryId: Id,
  isLoading?: boolean,
) => get<Listed<ArticleRow>>(path`/api/article/lst/${categoryId}`, data, isLoading).then(takingList(readArticle))
/** Also the text of an agreement. */
export const articleDetail = (articleId: Id, isLoading?: boolean) =>
  get<ArticleDetail>(path`/api/article/detail/${articleId}`, undefined, isLoading)
    .then(demanding(({ article_id }) => article_id !== undefined))
    .then(taking(readArticleDetail))
export const userAgree = articleDetail
/** What an offer's page shows; each kind of offer has its own record. */
export const speProduct = <Offer>(articleId: Id, isLoading?: boolean) =>
  get<Offer>(path`/api/article/spe_product/${articleId}`, undefined, isLoading)
export const getVersionlist = () => get<VersionArticle[]>('/api/article/version_list')

// Help and documents
export const helpCateory = (isLoading?: boolean) =>
  get<HelpCategory[]>('/api/article/category/lst2', undefined, isLoading)
export const helpArticleList = (data: Partial<Paging> & { cate_id: Id; title?: string }) =>
  get<Listed<HelpArticle>>('/api/article/lstcate2', data)
export const documentDownloadList = (data: Paging) => get<Listed<DocumentRow>>('/api/common/file_list', data)
export const documentDownloadVerify = (data: { file_id: Id }, isLoading?: boolean) =>
  get<{ can_download: number }>('/api/user/v2/is_download', data, isLoading)
