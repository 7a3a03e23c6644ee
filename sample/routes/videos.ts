/*
 * Serves the sample video whole, in byte ranges, or as a still picture when the query asks for
 * processing.
 */
import { drawPicture, productPicture, sampleVideo } from '../pictures'
import { drawing } from '../reply'
import type { Routes } from '../server'
import clip from '../videos/machine.mp4?inline'

export default ((app) => {
  app.get(sampleVideo, async (context) => {
    // The storage would cut a frame out of the video.
    if (context.req.query('x-oss-process')) {
      return drawing(context, drawPicture(productPicture('injection-machine', 5))!)
    }
    const film = await (await fetch(clip)).arrayBuffer()
    const headers = { 'Access-Control-Allow-Origin': '*', 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' }
    // Some players ask for pieces only.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('Range') ?? '') ?? []
    // A header of another form, such as "bytes=-500", also gets the whole film.
    if (from === undefined) return context.body(film, 200, headers)
    // The header's last byte is inclusive, slice's end is not: "bytes=0-99" gives end 100 and
    // Content-Range 0-99. "bytes=500-" runs to the film's end.
    const end = Math.min(to ? Number(to) + 1 : film.byteLength, film.byteLength)
    const range = `bytes ${from}-${end - 1}/${film.byteLength}`
    return context.body(film.slice(Number(from), end), 206, { ...headers, 'Content-Range': range })
  })
}) satisfies Routes
