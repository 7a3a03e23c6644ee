import type { MagazineRow } from '../../src/api/records/post'
import { paged } from '../reply'
import type { Routes } from '../server'
import { createIssues } from '../world/magazine'

export default ((app, world) => {
  app.get('/api/qiugou/zzlist', (context) => {
    const { date: month = '', keyword = '' } = context.req.query()
    const rows = createIssues(world.now())
      .filter(({ date, zz_name, jcyl }) => date.includes(month) && `${zz_name}${jcyl}`.includes(keyword))
      .map(({ date: _date, ...issue }): MagazineRow => ({ ...issue, is_dy: 0 }))
    return paged(context, rows)
  })
}) satisfies Routes
