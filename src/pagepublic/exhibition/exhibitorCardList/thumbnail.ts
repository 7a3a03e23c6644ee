/** As wide as a pass shows it. */
const WIDTH = 92

/** The address at which the storage gives a picture in the size that a pass needs. */
export const thumbnail = (address: string, { width, height }: { width: number; height: number }) =>
  `${address}?x-oss-process=image/resize,w_${WIDTH},h_${(WIDTH / width) * height}`
