import { onBeforeUnmount } from 'vue'
import { events } from '@/platform/bus'
import { showDialog } from '@/platform/messages'
import { perRun } from '@/platform/run'
import type { SocketMessage } from '@/services/chat'
import { useStore } from '@/store/app'

/** The client hands the last ones to every new listener. */
const shown = perRun(() => ({ tips: new WeakSet<SocketMessage>() }))

/** Shows what the server complains about, each time once. */
export function useErrorTips() {
  const tell = (message: SocketMessage) => {
    if (message.type !== 'err_tip' || shown.tips.has(message)) return
    shown.tips.add(message)
    void showDialog({ title: '提示', content: String(message.data) })
  }
  useStore().socket?.onMessage(tell)
  onBeforeUnmount(() => events.off('WS_MESSAGE', tell))
}
