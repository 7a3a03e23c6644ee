import { vi } from 'vitest'
import type { createServer } from './app'

/** Tells with what a server has been asked for an address since then, the earliest first. */
export function listenTo(server: ReturnType<typeof createServer>) {
  const fetched = vi.spyOn(server, 'fetch')
  return (path: string) =>
    fetched.mock.calls
      .map(([{ url }]) => new URL(url))
      .filter(({ pathname }) => pathname === path)
      .map(({ searchParams }) => Object.fromEntries(searchParams))
}
