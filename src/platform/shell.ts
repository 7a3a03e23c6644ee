import type { Vault } from './storage'
import type { Vendors } from './vendors'

/** What a phone's shell gives the built app. */
export interface Shell {
  /** The phone's services, and those of vendors that the shell has built in. */
  vendors?: Partial<Vendors>
  vault?: Vault
}

declare global {
  interface Window {
    /** Set by the shell before the app's script runs. */
    veltoraShell?: Shell
  }
}

export const shell = (): Shell => window.veltoraShell ?? {}
