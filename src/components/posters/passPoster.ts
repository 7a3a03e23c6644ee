import { useSubmit } from '@/composables/submit'
import { hideLoading, showLoading } from '@/platform/messages'
import { isOnTop, showOver, usePage } from '@/platform/pages/lifecycle'
import type { Pass } from './passes'
import PassPoster from './PassPoster.vue'

interface Pictures {
  qrcode: Promise<string>
  image: Promise<string>
}

/** Shows a pass at the gate once its pictures are there. It also serves without that of its fair. */
export function usePassPoster() {
  const page = usePage()
  const { submit } = useSubmit(async (holder: Omit<Pass, 'qrcode' | 'image'>, fetch: () => Pictures) => {
    showLoading(undefined, false)
    try {
      const pictures = fetch()
      const [qrcode, image] = await Promise.all([pictures.qrcode, pictures.image.catch(() => '')])
      if (isOnTop(page)) showOver(PassPoster, { passes: [{ ...holder, qrcode, image }] })
    } finally {
      hideLoading()
    }
  })
  return submit
}
