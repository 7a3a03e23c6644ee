import { useSubmit } from '@/composables/submit'
import { whileBusy } from '@/platform/messages'
import { $showModal } from '@/services/dialogs'
import { closeAccount, forgetUser } from '@/store/closing'

const WARNING =
  '请您务必谨慎操作注销事宜，一旦注销账户，该账户内所有资产及数据将被永久清除且不可恢复。Veltora深感遗憾无法继续为您提供服务，感谢您一直的陪伴。'

export const useCancelling = () =>
  useSubmit(async () => {
    if (!(await $showModal({ title: '注销账户提示', content: WARNING, confirmText: '确认注销' }))) return
    if (await whileBusy('注销中...', closeAccount)) await forgetUser()
  })
