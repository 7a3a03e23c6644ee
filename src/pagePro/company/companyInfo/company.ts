/*
 * Gathers the data of a company's page into separate records, one for each block, and prepares
 * what is needed to share it. The query decides between an ordinary company and an exhibitor at a
 * fair, which changes both the blocks that are loaded and the texts for sharing. The caller has to
 * call load, which starts the requests together.
 */
import { companyCommunity } from '@/api/community'
import { companyAboutUs, companyDangan, companyGoods } from '@/api/companies'
import { merchantczsProduct } from '@/api/exhibitors'
import { zhProduct } from '@/api/fairs'
import { fetchCompany } from '@/components/company/detail'
import { prepareShare, share, shareLink } from '@/components/share'
import { useRecord } from '@/composables/record'
import type { Query } from '@/platform/pages/paths'
import type { Listed, Reply } from '@/services/request'

/**
 * Takes the rows out of a paged reply and leaves its other fields as they are, so blocks with a
 * list look like the rest to the page.
 */
const rowsOf = <Row>(reply: Reply<Listed<Row>>): Reply<Row[]> => ({ ...reply, data: reply.data.list })

/** Everything that the page shows. Each block comes by itself, so one that fails keeps no other away. */
export function useCompany({ merchantId = '', is_czs = '', product_id = '', czs_id = '' }: Query) {
  const isExhibitor = is_czs === '1'

  const company = useRecord(() => fetchCompany(merchantId))
  const about = useRecord(() => companyAboutUs(merchantId))
  const news = useRecord(() => companyCommunity({ mer_id: merchantId, page: 1, limit: 3 }).then(rowsOf))
  const records = useRecord(() => companyDangan(merchantId))
  const goods = useRecord(() =>
    companyGoods({ page: 1, limit: 10, order: '', keyword: '', action: '' }, merchantId).then(rowsOf),
  )
  const exhibits = useRecord(() => merchantczsProduct(merchantId))
  const fair = useRecord(() => zhProduct(product_id))

  // Used both to prepare and to share, so the two must stay the same. An exhibitor goes by czs_id,
  // any other company by merchantId.
  const texts = isExhibitor ? { type: 'czsInfo', id: czs_id } : { type: 'merchant', id: merchantId }

  return {
    isExhibitor,
    company,
    about,
    news,
    records,
    goods,
    exhibits,
    fair,
    // The texts for sharing are not waited for, so they can't hold up the blocks. Exhibits and the
    // fair are requested for exhibitors only; otherwise their records stay unloaded.
    load() {
      void prepareShare(texts)
      const always = [company, about, news, records, goods]
      return Promise.all([...always, ...(isExhibitor ? [exhibits, fair] : [])].map((record) => record.load()))
    },
    openShare: () => share(shareLink('companyInfo', { merchantId, is_czs, product_id, czs_id, type: 0 }), texts),
  }
}
