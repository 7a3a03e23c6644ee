import { useSubmit } from '@/composables/submit'
import { pickImages, uploadFiles } from '@/composables/upload'

const MOST = 3

/**
 * Lets the buyer add receipts of a transfer; each time all of them are sent, their addresses joined by commas. None is
 * taken unless what is due by then is what the buyer has seen.
 */
export function useReceipts(renew: () => Promise<boolean>, send: (receipts: string) => unknown) {
  const receipts: string[] = []

  return useSubmit(async () => {
    const room = MOST - receipts.length
    if (room) {
      const picked = await pickImages({ count: room })
      if (!picked.length || !(await renew())) return
      const added = await uploadFiles(
        picked.map(({ file }) => file),
        { title: '图片上传中', mask: true },
      )
      if (!added.length) return
      receipts.push(...added)
    }
    // With no room left, an answer got lost before, and all that is missing is to send them again.
    await send(receipts.join())
    // Should the seller reject them, others can take their place.
    if (receipts.length === MOST) receipts.length = 0
  }, 1000)
}
