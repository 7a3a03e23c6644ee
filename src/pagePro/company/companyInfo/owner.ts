/** What depends on whose company it is, and on how much its store shows. */
export interface Situation {
  /** The signed-in user's own company. */
  isOwn: boolean
  /** Opened from a fair. */
  isExhibitor: boolean
  /** How many goods or exhibits stand in the head. */
  shown: number
  /** How many goods the company recommends. */
  recommended: number
  /** The user's membership; 1 is the one that can be upgraded. */
  level?: number
}

const UPGRADABLE = 1

export type OwnerTile = 'publish' | 'upgrade'

/** What the owner finds behind the goods in the head. */
export function ownerTile({ isOwn, isExhibitor, shown, level }: Situation): OwnerTile | undefined {
  if (!isOwn) return undefined
  if (isExhibitor) return shown < 3 ? 'publish' : undefined
  if (!shown) return 'publish'
  return shown === 1 && level === UPGRADABLE ? 'upgrade' : undefined
}

/** The page's foot: ways to the company, or what its owner should do next. */
export function footOf({ isOwn, isExhibitor, recommended, level }: Situation): 'contact' | 'upgrade' | 'upload' {
  if (!isOwn || !isExhibitor) return 'contact'
  return level === UPGRADABLE && recommended === 1 ? 'upgrade' : 'upload'
}
