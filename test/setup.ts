import { afterEach, beforeEach } from 'vitest'
import { closeApp } from './app'

/** The app listens for failures itself, so those that it doesn't expect have to be reported here. */
const errors: unknown[] = []
window.addEventListener('error', (event) => errors.push(event.error ?? event.message))
window.addEventListener('unhandledrejection', (event) => errors.push(event.reason))

beforeEach(() => void errors.splice(0))
afterEach(() => {
  closeApp()
  const [error] = errors
  if (error) throw error
})
