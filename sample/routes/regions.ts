/*
 * Serves regions below a parent, cities by letter, the hot cities and a city search, straight from
 * fixed tables.
 */
import { ok } from '../reply'
import type { Routes } from '../server'
import { cities, citiesByLetter, hotCities, regions } from '../world/regions'
import { holds } from '../world/words'

export default ((app) => {
  // A parent without entries gives an empty list, not an error.
  app.get('/api/v2/system/city/lst/:parent', (context) =>
    ok(context, regions.get(Number(context.req.param('parent'))) ?? []),
  )
  app.get('/api/system/city/lst2', (context) => ok(context, citiesByLetter))
  app.get('/api/system/city/get_hot_city', (context) => ok(context, hotCities))
  app.get('/api/system/city/get_city_list', (context) => {
    const keyword = context.req.query('keyword') ?? ''
    // Without a keyword nothing is returned, rather than every city.
    return ok(context, keyword ? cities.filter(({ name }) => holds(name, keyword)) : [])
  })
}) satisfies Routes
