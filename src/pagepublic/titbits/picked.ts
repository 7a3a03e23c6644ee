import { perRun } from '@/platform/run'

/** A picture or a film that the user has picked for a fair's album. */
export interface Picked {
  t: 'image' | 'video'
  file: File
  size: number
  /** Its address on this device: of a picture, and of a film. */
  image?: string
  url?: string
  width?: number
  height?: number
}

const state = perRun(() => ({ files: [] as Picked[] }))

/** Hands files to the page that uploads them. */
export function handPicked(files: Picked[]) {
  state.files = files
}

/** What has been handed over; nobody gets it twice. */
export function takePicked() {
  const { files } = state
  state.files = []
  return files
}
