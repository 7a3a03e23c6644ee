/*
 * Mounts the countdown ring under fake timers and records its events in one list, `told`, so that
 * their order can be checked as well as their values. Time moves only through `pass`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, ref } from 'vue'
import CountDown from './CountDown.vue'

afterEach(() => void vi.useRealTimers())

/** A ring whose time is written back, as its page does. */
function mount(start: number) {
  // Only these two are faked; promises, on which Vue's updates rest, run as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const times = ref(start)
  const told: (string | number)[] = []
  const ring = ref<InstanceType<typeof CountDown>>()
  const app = createApp(() =>
    h(CountDown, {
      ref: ring,
      times: times.value,
      'onUpdate:times': (left: number) => {
        times.value = left
        told.push(left)
      },
      onEndTime: () => told.push('end'),
      onPauseNum: (left: number) => told.push(`paused ${left}`),
    }),
  )
  app.mount(document.createElement('div'))
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
  return { ring: ring.value!, told, pass, app }
}

test('five seconds are fifty steps, then the end, then the whole time again', async () => {
  const { ring, told, pass } = mount(5000)
  ring.pause()
  await ring.start()
  // A second start must not set off a second row of steps.
  void ring.start()
  await pass(5000)
  // From 4900 down to 4900 - 49 * 100 = 0; the end takes one more step.
  expect(told).toEqual(Array.from({ length: 50 }, (_, place) => 4900 - place * 100))
  await pass(100)
  expect(told.slice(50)).toEqual(['end', 5000])
  // Once ended, it neither reports a pause nor runs again: 50 + 2 entries remain.
  ring.pause()
  await ring.start()
  await pass(1000)
  expect(told).toHaveLength(52)
})

test('it rests, goes on, begins anew, and ends with its page', async () => {
  const { ring, told, pass, app } = mount(1000)
  await ring.start()
  await pass(200)
  ring.pause()
  await pass(1000)
  ring.goOn()
  ring.goOn()
  await pass(100)
  expect(told).toEqual([900, 800, 'paused 800', 700])
  ring.reset()
  await ring.start()
  await pass(100)
  expect(told.slice(4)).toEqual([1000, 900])
  app.unmount()
  await pass(5000)
  expect(told).toHaveLength(6)
})
