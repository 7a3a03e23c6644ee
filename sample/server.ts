import { Hono } from 'hono'
import { createControl } from './control'
import { createFaults } from './faults'
import { refuse } from './reply'
import { recognise, type Visit } from './session'
import { createSockets } from './sockets'
import { createWorld, type World } from './world'
import { passDeadlines } from './world/deadlines'
import { liveThrough } from './world/history'
import { Refusal } from './world/refusal'

/** Sets up the answers to one group of requests. Where two groups share an address, each hands on what isn't its own. */
export type Routes = (app: Hono<Visit>, world: World) => void

const routes = Object.values(import.meta.glob<{ default: Routes }>('./routes/*.ts', { eager: true }))

/**
 * The stand-in for the company's server: it answers every request of the app from sample data that lives as long as
 * this object. It runs behind the development server, and inside a test's own tab.
 */
export function createServer({ now = () => Date.now() } = {}) {
  const clock = { ahead: 0 }
  const world = createWorld(() => now() + clock.ahead)
  liveThrough(world)
  const app = new Hono<Visit>()
  const { faults, middleware } = createFaults()
  const sockets = createSockets(world)
  const control = createControl(world, faults, sockets, clock)

  // Pictures and files are the same at any time.
  app.on('ALL', ['/api/*', '/sample/*'], async (context, next) => {
    passDeadlines(world)
    await next()
    context.header('Date', new Date(world.now()).toUTCString())
    sockets.tellNews()
  })
  app.use((context, next) => (context.req.path.startsWith('/sample/control/') ? next() : middleware(context, next)))
  app.use('/api/*', recognise(world))
  for (const { default: add } of routes) add(app, world)

  app.all('/api/*', (context) => {
    const text = `还没有示例数据：${context.req.method} ${context.req.path}`
    console.warn(text)
    return refuse(context, text, 404)
  })

  app.onError((error, context) => {
    if (error instanceof Refusal) {
      // Only the app reads the status in the reply; a payment provider goes by that of HTTP.
      return context.req.path.startsWith('/api/') ? refuse(context, error.message) : context.text(error.message, 400)
    }
    console.error(error)
    return context.text('', 500)
  })

  app.post('/sample/control/:name', async (context) => {
    const actions = new Map<string, (...values: never[]) => void>(Object.entries(control))
    const action = actions.get(context.req.param('name'))
    if (!action) return context.json({ names: [...actions.keys()] }, 404)
    const body = JSON.parse((await context.req.text()) || '[]') as unknown
    action(...((Array.isArray(body) ? body : [body]) as never[]))
    return context.json({ done: true })
  })

  return {
    fetch: async (request: Request) => app.fetch(request),
    openSocket: sockets.open,
    control: { world, ...control },
  }
}

export type SampleServer = ReturnType<typeof createServer>
