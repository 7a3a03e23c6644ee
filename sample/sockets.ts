import type { World } from './world'

/** One end of a connection, as the server sees it. */
export interface Peer {
  send(text: string): void
  close(): void
}

export interface SocketMessage {
  type: string
  data?: unknown
}

/** Answers to the messages of the app; what a type has no answer for is only heard. */
export function createSockets(world: World) {
  const peers = new Map<Peer, number>()
  let refuses = false

  function open(address: string, peer: Peer) {
    const token = new URL(address, 'http://sample').searchParams.get('token') ?? ''
    const uid = world.sessions.get(token)
    if (refuses || uid === undefined) {
      peer.close()
      return { receive: (_text: string) => {}, closed: () => {} }
    }
    peers.set(peer, uid)
    return {
      receive(text: string) {
        const message = JSON.parse(text) as SocketMessage
        const answer = world.answerSocket(uid, message)
        if (answer) peer.send(JSON.stringify(answer))
      },
      closed: () => void peers.delete(peer),
    }
  }

  return {
    open,
    push(message: SocketMessage, uid?: number) {
      for (const [peer, owner] of peers) {
        if (uid === undefined || owner === uid) peer.send(JSON.stringify(message))
      }
    },
    drop(refuseNew = false) {
      refuses = refuseNew
      for (const peer of [...peers.keys()]) peer.close()
      peers.clear()
    },
  }
}
