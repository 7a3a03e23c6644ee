/*
 * Puts a sample server in front of a Vite server, for plain requests and for web sockets, in
 * development and in preview. The middleware turns Node requests into web Request objects for
 * server.fetch and streams the replies back, while an upgrade listener joins ws peers to
 * server.openSocket. Both get the server from the same load function, so they reach one instance
 * and its state until it is rebuilt.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { runnerImport, type Plugin, type PreviewServer, type ViteDevServer } from 'vite'
import { WebSocketServer } from 'ws'
import type { SampleServer } from './server'

/**
 * The closing group demands a slash or the end of the text, so /api/x matches while /apis goes on
 * to Vite.
 */
const OWN = /^\/(api|pictures|uploads|storage|sample\/(control|pay|model)|static\/diy|share|lottery)(\/|$)/

async function answer(server: SampleServer, incoming: IncomingMessage, outgoing: ServerResponse) {
  const chunks: Buffer[] = []
  for await (const chunk of incoming) chunks.push(chunk as Buffer)
  const headers = new Headers()
  for (const [name, value] of Object.entries(incoming.headers)) {
    if (value !== undefined) headers.set(name, String(value))
  }
  // Without chunks the body is undefined, since Request throws for a GET or HEAD that has one.
  const reply = await server.fetch(
    new Request(`http://${incoming.headers.host}${incoming.url}`, {
      method: incoming.method,
      headers,
      body: chunks.length ? Buffer.concat(chunks) : undefined,
    }),
  )
  outgoing.writeHead(reply.status, Object.fromEntries(reply.headers))
  // Piece by piece, as some replies take their time.
  for await (const piece of reply.body ?? []) outgoing.write(piece)
  outgoing.end()
}

/** Puts the sample server behind Vite's own, on the same port. */
export function sampleServer(): Plugin {
  const attach = (vite: ViteDevServer | PreviewServer, load: () => Promise<SampleServer>) => {
    vite.middlewares.use((incoming, outgoing, next) => {
      if (!OWN.test(incoming.url ?? '')) return next()
      load()
        .then((server) => answer(server, incoming, outgoing))
        .catch(next)
    })
    const sockets = new WebSocketServer({ noServer: true })
    async function connect(request: IncomingMessage, socket: Duplex, head: Buffer) {
      // First the server, so that it is there to hear what the app says at once.
      const server = await load()
      sockets.handleUpgrade(request, socket, head, (peer) => {
        const link = server.openSocket(request.url!, {
          send: (text) => peer.send(text),
          close: () => peer.close(),
        })
        peer.on('message', (data) => link.receive(String(data)))
        peer.on('close', link.closed)
        peer.on('error', console.error)
      })
    }
    vite.httpServer?.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      // Other upgrades, such as those of Vite's own hot reload socket, are left to their own
      // listeners.
      if (!request.url?.startsWith('/?type=')) return
      const end = () => socket.destroy()
      socket.on('error', end)
      // A failed load ends the raw socket, so that the client is not left waiting for a handshake.
      connect(request, socket, head).catch(end)
    })
  }

  return {
    name: 'sample-server',
    configureServer(vite) {
      // Made anew whenever a file of it has changed; until then it keeps its state.
      let made: { module: object; server: SampleServer } | undefined
      attach(vite, async () => {
        const module = (await vite.ssrLoadModule('/sample/server.ts')) as typeof import('./server')
        if (made?.module !== module) made = { module, server: module.createServer() }
        return made.server
      })
    },
    configurePreviewServer(vite) {
      let server: Promise<SampleServer> | undefined
      attach(vite, () => {
        // Keeps the promise rather than the server, so requests that arrive during the first load
        // share one server.
        server ??= runnerImport<typeof import('./server')>('./sample/server.ts').then(({ module }) =>
          module.createServer(),
        )
        return server
      })
    },
  }
}
