import { createApp, h, type Component } from 'vue'
import { onUnload, pageKey } from '@/platform/pages/lifecycle'
import { topPage } from '@/platform/pages/stack'

/** Puts a component over the page on top until it emits `closed` or the page ends. The page itself places nothing. */
export function showOverPage(component: Component, props: object) {
  const page = topPage()
  if (!page) return
  const end = () => app.unmount()
  const app = createApp({
    setup() {
      onUnload(end)
      return () => h(component, { ...props, onClosed: end })
    },
  })
  app.provide(pageKey, page)
  app.mount(document.createElement('div'))
}
