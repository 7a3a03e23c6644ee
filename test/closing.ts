/** What each test has opened. Kept apart from the app, which tests of pure functions need not load. */
export const opened = new Set<() => void>()

export function closeOpened() {
  for (const close of opened) close()
  opened.clear()
}
