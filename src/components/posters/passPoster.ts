import { useSubmit } from '@/composables/submit'
import { whileBusy } from '@/platform/messages'
import { isOnTop, showOver, usePage } from '@/platform/pages/lifecycle'
import { adornment, type Pass } from './passes'
import PassPoster from './PassPoster.vue'

interface Pictures {
  qrcode: Promise<string>
  image: Promise<string>
}

/** Shows a pass at the gate once its pictures are there. It also serves without that of its fair. */
export function usePassPoster() {
  const page = usePage()
  const { submit } = useSubmit(async (holder: Omit<Pass, 'qrcode' | 'image'>, fetch: () => Pictures) => {
    const pictures = fetch()
    const fetched = Promise.all([pictures.qrcode, adornment(pictures.image)])
    const [qrcode, image] = await whileBusy('加载中...', () => fetched, { mask: false })
    if (isOnTop(page)) showOver(PassPoster, { passes: [{ ...holder, qrcode, image }] })
  })
  return submit
}
