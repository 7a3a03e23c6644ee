import { defineAsyncComponent } from 'vue'

export { installPhone } from './phone'

/** For developers: every shared piece of screen in every state, at #/demo/index, and the pages that are measured. */
export const ownPages = {
  'demo/index': defineAsyncComponent(() => import('./demo/index.vue')),
  'demo/cards': defineAsyncComponent(() => import('./demo/cards.vue')),
  'demo/plan': defineAsyncComponent(() => import('./demo/plan.vue')),
}
