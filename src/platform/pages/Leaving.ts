import {
  defineComponent,
  Fragment,
  getCurrentInstance,
  getTransitionRawChildren,
  h,
  resolveTransitionHooks,
  setTransitionHooks,
  useTransitionState,
  type VNode,
} from 'vue'

/**
 * Keeps the elements of what leaves it until `leave` says that they are gone. Vue's own TransitionGroup also measures
 * everything that stays, in case it moves; with whole pages inside that would hold up every opening.
 */
export default defineComponent<{ leave: (element: Element, gone: () => void) => void }>(
  (props, { slots }) => {
    const instance = getCurrentInstance()!
    const state = useTransitionState()
    return () => {
      const children = getTransitionRawChildren((slots.default as () => VNode[])())
      for (const child of children) {
        const hooks = { onLeave: (element: unknown, gone: () => void) => props.leave(element as Element, gone) }
        setTransitionHooks(child, resolveTransitionHooks(child, hooks, state, instance))
      }
      return h(Fragment, children)
    }
  },
  { props: ['leave'] },
)
