/*
 * Decodes pictures and shares one promise for each address among its callers. A failed decode is
 * forgotten, so a later call tries again.
 */
import { resolveAddress } from '@/platform/network'
import type { Size } from '@/utils/zoom'

export interface PlanPicture extends Size {
  address: string
}

/** Loads plan pictures, each once. Nothing for one that can't be had. */
export function createPictures() {
  const loads = new Map<string, Promise<PlanPicture | undefined>>()

  async function load(given: string): Promise<PlanPicture | undefined> {
    const picture = new Image()
    try {
      const address = resolveAddress(given)
      picture.src = address
      await picture.decode()
      return { address, width: picture.naturalWidth, height: picture.naturalHeight }
    } catch {
      loads.delete(given)
      return undefined
    }
  }

  return async (address: string) => {
    if (!address) return undefined
    // The promise is stored while it still runs, so calls made during a load join it.
    if (!loads.has(address)) loads.set(address, load(address))
    return loads.get(address)
  }
}
