import { showOver } from '@/platform/pages/lifecycle'
import PicturePreview from './PicturePreview.vue'

/** Shows pictures over the whole page, beginning with the one at `start`. A long press saves one to the phone. */
export function previewPictures(pictures: string[], start = 0) {
  if (pictures.length) showOver(PicturePreview, { pictures, start })
}
