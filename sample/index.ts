import { defineAsyncComponent } from 'vue'

export { installPhone } from './phone'

/** For developers: every shared piece of screen in every state, at the address #/demo/index. */
export const ownPages = { 'demo/index': defineAsyncComponent(() => import('./demo/index.vue')) }
