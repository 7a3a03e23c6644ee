import { drawPicture, productPicture } from '../pictures'
import type { Routes } from '../server'
import clip from '../videos/machine.mp4?inline'

/** A short film of a machine for everything that has a video. */
export const sampleVideo = '/uploads/videos/machine.mp4'

const SHARED = { 'Access-Control-Allow-Origin': '*' }

export default ((app) => {
  app.get(sampleVideo, async (context) => {
    // The storage would cut a frame out of the video.
    if (context.req.query('x-oss-process')) {
      const picture = drawPicture(productPicture('injection-machine', 5))!
      return context.body(picture, 200, { ...SHARED, 'Content-Type': 'image/svg+xml' })
    }
    const film = await (await fetch(clip)).arrayBuffer()
    const headers = { ...SHARED, 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' }
    // Some players ask for pieces only.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('Range') ?? '') ?? []
    if (from === undefined) return context.body(film, 200, headers)
    const end = Math.min(to ? Number(to) + 1 : film.byteLength, film.byteLength)
    const range = `bytes ${from}-${end - 1}/${film.byteLength}`
    return context.body(film.slice(Number(from), end), 206, { ...headers, 'Content-Range': range })
  })
}) satisfies Routes
