import type { Product } from '@/api/records/product'
import { shareLink, share } from '@/components/share'
import type { Id } from '@/services/request'

/** All pictures of a product; one without an album has its main picture. */
export const picturesOf = ({ slider_image, image }: Partial<Pick<Product, 'slider_image' | 'image'>>) =>
  slider_image?.length ? slider_image : image ? [image] : []

export const shareAlbum = ({ product_id: id, product_type: type }: { product_id: Id; product_type: number }) =>
  share(shareLink('companyGoodsAlbumInfo', { id, type }), { type: 'companyGoods', id })
