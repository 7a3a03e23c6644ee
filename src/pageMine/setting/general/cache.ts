import { onMounted, ref } from 'vue'
import { useSubmit } from '@/composables/submit'
import { $showToast, whileBusy } from '@/platform/messages'
import { vendors } from '@/platform/vendors'
import { $showModal } from '@/services/dialogs'

const KB = 1024
const MB = KB * KB

/** 1536 bytes read 1.5KB. Decimals beyond the second are cut, so that no size reads larger than it is. */
export function sizeText(bytes: number) {
  if (bytes < KB) return `${bytes}B`
  const [unit, name] = bytes < MB ? [KB, 'KB'] : [MB, 'M']
  return `${Math.floor((bytes * 100) / unit) / 100}${name}`
}

/** What the app has laid by on this phone. A browser sees to that by itself: there it is undefined. */
export function useCache() {
  const { cache } = vendors()
  if (!cache) return undefined

  const size = ref('')
  const measure = async () => {
    size.value = sizeText(await cache.size())
  }
  onMounted(measure)

  const { submit: clear } = useSubmit(async () => {
    if (!(await $showModal({ title: '清理缓存', content: '是否确定清除缓存？' }))) return
    try {
      await whileBusy('清理中...', () => cache.clear())
      void $showToast('缓存清理完成', { icon: 'success', duration: 2000 })
    } catch {
      void $showToast('部分缓存未能清除，请稍后重试')
    } finally {
      await measure()
    }
  })

  return { size, clear }
}
