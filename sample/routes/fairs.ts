/*
 * Serves the plans of a fair in two ways: as areas that are opened step by step, and as one vector
 * plan with its booths. The first starts at detailinfo2 with halls and zones; zh_sku_list then
 * answers an area's number with smaller areas or, at the lowest level, with stands. The second
 * starts at detailinfo, which names a JSON drawing for the site and for each hall, served under
 * /uploads/plan. Both read world.halls and have describeBooths tell about each stand, so ids and
 * positions agree between the lists and the drawings.
 */
import type {
  AreaContent,
  AreaRecord,
  FairPlan,
  Hall,
  Outline,
  PlanMark,
  PlanNode,
  VectorPlan,
} from '../../src/api/records/exhibition'
import type { FairOfOrder } from '../../src/api/records/order'
import { drawHall, drawSite, SITE } from '../pictures/plans'
import { drawing, ok, refuse } from '../reply'
import type { Routes } from '../server'
import { areaOf, boothDetail, describeBooths } from '../world/booths'
import { FAIR } from '../world/fairs'
import { boxOf, HALL, type FairHall, type Stand } from '../world/halls'
import { demand } from '../world/refusal'
import { DAY, timeText } from '../world/time'

/**
 * Sent instead of an area's number to get all halls on the site.
 */
const OVERVIEW = -1

/** The same place on a plan that begins further down. */
function lifted({ outline }: Stand, top: number): Outline {
  // With a top of 300, a rectangle at y 340 moves to 40. A polygon has no y of its own, so each of
  // its points is moved. Both ways make copies, because the stands belong to the world and serve
  // later requests too.
  if (outline.type === 'rect') return { ...outline, y: outline.y - top }
  return { ...outline, points: outline.points.map(({ x, y }) => ({ x, y: y - top })) }
}

/**
 * Used as the key of a hall in the vector plan and as the id of its shape in the site drawing. The
 * two have to stay equal for a shape to lead to its hall: code "A1" gives "exhibitionHallA1" in
 * both.
 */
const hallId = ({ code }: FairHall) => `exhibitionHall${code}`

/**
 * Turns a stand into a shape of the drawing. Its id is the key under which the vector plan's sku
 * describes the booth. A polygon carries the box around it as well, besides its points, written
 * like "0,0 30,0 30,20".
 */
function nodeOf(stand: Stand): PlanNode {
  const { id, outline } = stand
  const { x, y, w, h } = boxOf(stand)
  const attr = { id, x, y, width: w, height: h, stroke: '#fff', 'stroke-width': 1.5 }
  if (outline.type === 'rect') return { tagName: 'rect', attr }
  return { tagName: 'polygon', attr: { ...attr, points: outline.points.map(({ x, y }) => `${x},${y}`).join(' ') } }
}

/**
 * The anchor is the middle, so x is the centre of the text and not its left edge.
 */
const words = (x: number, y: number, size: number, html: string): PlanNode => ({
  tagName: 'text',
  attr: { x, y, 'font-size': size, 'text-anchor': 'middle', fill: '#4a5a70', 'font-weight': 700 },
  children: [{ tagName: 'tspan', html, attr: { x, y } }],
})

/**
 * Has to be the first node of a drawing: SVG paints in order, and a ground placed later would
 * cover what came before.
 */
const ground = (width: number, height: number): PlanNode => ({
  tagName: 'rect',
  attr: { x: 0, y: 0, width, height, fill: '#f3f6fa' },
})

/**
 * Picks out the two dates, so that nothing else of the fair gets into zh_data.
 */
const daysOf = ({ kz_start_time, kz_end_time }: FairOfOrder) => ({ kz_start_time, kz_end_time })

/** Trade fairs: their plans, their booths and who stands there. */
export default ((app, world) => {
  /** Its tickets and stands lead to a fair too. */
  const fairOf = (id: string | undefined) => {
    // Besides the fair's own number, that of any product with the fair's label is accepted. All of
    // them lead to the same fair, since it is looked up by the label and not by the number.
    const goods = world.products.filter(({ sys_labels }) => sys_labels.includes(FAIR.label))
    const isKnown = Number(id) === FAIR.product_id || goods.some(({ product_id }) => product_id === Number(id))
    demand(isKnown, '展会不存在或已下架')
    return world.fairs[FAIR.label]!
  }

  app.get('/pictures/plan/:name', (context) => {
    // "A1-2.svg" gives hall "A1" and zone "2"; "A1.svg" gives no zone.
    const [name, zone] = context.req.param('name').replace('.svg', '').split('-')
    if (name === 'all') return drawing(context, drawSite(world.halls))
    const hall = world.halls.find(({ code }) => code === name)
    if (!hall) return context.notFound()
    // Without a zone the number is NaN and matches none, so drawHall gets no limits and no title
    // of a part. An unknown zone ends the same way.
    const part = hall.zones.find(({ no }) => no === Number(zone))
    return drawing(context, drawHall(hall, part?.top, part?.bottom, part?.title))
  })

  app.get('/api/store/product/detailinfo2', (context) => {
    const fair = fairOf(context.req.query('product_id'))
    // Halls are level 2 and zones level 3, with the hall's number as their pid. A hall without
    // zones has undefined children, which JSON leaves out.
    const areas = world.halls.map(({ no, code, title, zones, stands }): AreaRecord => ({
      title,
      no,
      // Where nobody stands yet, there is no plan.
      image: stands.length ? `/pictures/plan/${code}.svg` : '',
      level: 2,
      children: zones.length
        ? zones.map((zone) => ({
            title: zone.title,
            no: zone.no,
            image: `/pictures/plan/${code}-${zone.no}.svg`,
            pid: no,
            level: 3,
          }))
        : undefined,
    }))
    const plan: FairPlan = {
      store_name: fair.zhanhui_name,
      zh_data: { ...daysOf(fair), pingmian_image: '/pictures/plan/all.svg' },
      zh_area_select: areas,
    }
    return ok(context, plan)
  })

  app.get('/api/store/product/zh_sku_list', (context) => {
    const no = Number(context.req.query('no'))
    if (no === OVERVIEW) {
      // Places on the site and halls are matched by position, so SITE.halls must keep the order of
      // world.halls and may not be longer.
      const children = SITE.halls.map((place, number): AreaRecord => {
        const { no, title } = world.halls[number]!
        return { title, no, image: '', level: 2, ccords: { type: 'rect', ...place } }
      })
      return ok(context, { children } satisfies AreaContent)
    }
    const area = areaOf(world, no)
    demand(area, '展区不存在')
    const { hall, top, bottom } = area
    // The number may be that of a hall or of a zone. A hall with zones answers with these; a zone,
    // or a hall that has none, goes on to the stands.
    if (no === hall.no && hall.zones.length) {
      // Each zone is a band across the hall with 28 left free on both sides, hence the width less
      // 56. A zone from 300 to 700 gets y 300 and h 400.
      const children = hall.zones.map(({ title, no, top, bottom }): AreaRecord => ({
        title,
        no,
        image: '',
        level: 3,
        ccords: { type: 'rect', x: 28, y: top, w: HALL.width - 56, h: bottom - top },
      }))
      return ok(context, { children } satisfies AreaContent)
    }
    const describe = describeBooths(world, context.var.person)
    // A stand belongs to the zone in which its upper edge lies. The lower limit is excluded: for a
    // zone from 300 to 700, a stand at 300 is in and one at 700 is not, so neighbouring zones do
    // not both show it. Its outline is then moved to count from the zone's top.
    const sku_list = hall.stands
      .filter((stand) => boxOf(stand).y >= top && boxOf(stand).y < bottom)
      .map((stand): PlanMark => ({
        ...describe(hall, stand),
        ccords: lifted(stand, top),
        is_zhanwei: 1,
        is_company_logo: stand.isNamed ? 1 : undefined,
      }))
    return ok(context, { sku_list } satisfies AreaContent)
  })

  app.get('/api/store/product/zh_one_sku', (context) =>
    ok(context, boothDetail(world, context.req.query('unique') ?? '', context.var.person)),
  )

  app.get('/api/store/product/detailinfo', (context, next) => {
    const id = context.req.query('product_id')
    // Other products share this address and are left to the next handler.
    if (Number(id) !== FAIR.product_id) return next()
    const fair = fairOf(id)
    const describe = describeBooths(world, context.var.person)
    const halls = Object.fromEntries(
      world.halls.map((hall): [string, Hall] => [
        hallId(hall),
        { title: hall.title, width: HALL.width, height: HALL.height, url: `/uploads/plan/${hall.code}.json` },
      ]),
    )
    // The halls go out twice, inside zh_data and beside it. The period xg starts 60 days before
    // the world's present time and ends when the fair opens. In sku the booths of all halls lie in
    // one object, so stand ids must differ between halls too.
    const plan: VectorPlan = {
      store_name: fair.zhanhui_name,
      zh_data: { ...daysOf(fair), exhibitionAreaList: halls },
      exhibitionAreaList: halls,
      svgWidth: SITE.width,
      svgHeight: SITE.height,
      svg_url: '/uploads/plan/all.json',
      xg_start_time: timeText(world.now() - 60 * DAY),
      xg_end_time: fair.kz_start_time,
      sku: Object.fromEntries(
        world.halls.flatMap((hall) => hall.stands.map((stand) => [stand.id, describe(hall, stand)])),
      ),
    }
    return ok(context, plan)
  })

  // Kept as functions, so the number of booths written on a hall is counted when the drawing is
  // asked for.
  const drawings: Record<string, () => PlanNode[]> = {
    all: () => [
      ground(SITE.width, SITE.height),
      { tagName: 'rect', attr: { x: 520, y: 130, width: 430, height: 700, rx: 16, fill: '#e9e4f3' } },
      words(735, 470, 36, '登录大厅 · 会议中心'),
      words(735, 520, 24, '观众登记 · 论坛 · 餐饮'),
      ...world.halls.flatMap((hall, place) => {
        // Matched by position again. Title and count are centred on the hall: with x 100 and w 300
        // they stand at 250, the count 50 below the title.
        const { x, y, w, h } = SITE.halls[place]!
        const attr = { id: hallId(hall), x, y, width: w, height: h, rx: 16, fill: '#dbe7f5', stroke: '#5b86b8' }
        return [
          { tagName: 'rect', attr: { ...attr, 'stroke-width': 4 } },
          words(x + w / 2, y + h / 2, 44, hall.title),
          words(x + w / 2, y + h / 2 + 50, 26, `${hall.stands.length} 个展位`),
        ]
      }),
    ],
  }
  app.get('/uploads/plan/:name', (context) => {
    const name = context.req.param('name').replace('.json', '')
    const hall = world.halls.find(({ code }) => code === name)
    if (!hall && !drawings[name]) return refuse(context, '平面图不存在', 404)
    // Ground first, then the title, then the stands, since later nodes are painted over earlier
    // ones.
    const nodes = hall
      ? [ground(HALL.width, HALL.height), words(220, 86, 46, hall.title), ...hall.stands.map(nodeOf)]
      : drawings[name]!()
    return context.json(nodes)
  })
}) satisfies Routes
