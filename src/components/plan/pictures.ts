import { resolveAddress } from '@/platform/network'
import type { Size } from '@/utils/zoom'

export interface PlanPicture extends Size {
  address: string
}

/** Loads plan pictures, each once. Nothing for one that can't be had. */
export function createPictures() {
  const loads = new Map<string, Promise<PlanPicture | undefined>>()

  async function load(address: string): Promise<PlanPicture | undefined> {
    const picture = new Image()
    picture.src = address
    try {
      await picture.decode()
    } catch {
      loads.delete(address)
      return undefined
    }
    return { address, width: picture.naturalWidth, height: picture.naturalHeight }
  }

  return async (given: string) => {
    if (!given) return undefined
    const address = resolveAddress(given)
    if (!loads.has(address)) loads.set(address, load(address))
    return loads.get(address)
  }
}
