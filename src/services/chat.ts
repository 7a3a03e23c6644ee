import { markRaw, shallowReactive } from 'vue'
import { TIMEOUT, VUE_APP_WS_URL } from '@/config/settings'
import { events } from '@/platform/bus'
import { phoneTime } from '@/platform/clock'
import { logDebug } from '@/platform/log'
import { openSocket, type SocketLink } from '@/platform/network'
import { $getStorage } from '@/services/storage'
import { readAnswer } from './answers'

export interface SocketMessage {
  type: string
  data?: unknown
  [field: string]: unknown
}

type Timer = ReturnType<typeof setTimeout>

/** However long the server was away, an open app tries again after so many ms, on average. */
const LONGEST_INTERVAL = 300_000

/**
 * The signed-in user's connection to the server. Listeners hang on the app's events, so they outlive the client.
 * The address holds the token: it must not be logged.
 */
export class ChatSocket {
  readonly url: string
  readonly MAX_BUFFER = 50
  readonly HEARTBEAT_INTERVAL = 30_000
  socketTask: SocketLink | null = null
  /** Apart from the client, so that pages can follow it. */
  readonly line = shallowReactive({ status: 'closed' as 'closed' | 'connecting' | 'open' })
  /** Attempts since the connection was last open. */
  reconnectAttempts = 0
  reconnectTimer: Timer | null = null
  heartbeatTimer: Timer | null = null
  private beatAt = 0
  /** After a `close` only an explicit `initWebSocket` connects again. */
  manualClose = false
  /** The last error texts, for whoever subscribes late. */
  messageBuffer: SocketMessage[] = []

  constructor(
    type: string,
    /** So many follow each other quickly, the others ever more seldom. */
    readonly maxReconnectAttempts = 10,
    /** From one attempt to the next, on average. */
    readonly reconnectInterval = 5000,
  ) {
    this.url = `${VUE_APP_WS_URL}?type=${type}&token=${$getStorage('token')}`
    markRaw(this)
  }

  get connectStatus() {
    return this.line.status
  }
  get isConnected() {
    return this.line.status === 'open'
  }

  initWebSocket() {
    if (this.connectStatus !== 'closed') return
    this.manualClose = false
    this.socketTask?.close(4000, 'reconnect')
    this.line.status = 'connecting'
    let link: SocketLink
    try {
      link = openSocket(this.url)
    } catch {
      this.socketTask = null
      this.resetAndReconnect()
      return
    }
    this.socketTask = link

    // A connection that was let go may still report; that says nothing about the present one.
    const isPresent = () => this.socketTask === link
    const lost = () => {
      clearTimeout(opening)
      if (!isPresent()) return
      this.stopHeartbeat()
      this.resetAndReconnect()
    }
    const opening = setTimeout(() => {
      link.close()
      lost()
    }, TIMEOUT.connectSocket)

    link.onopen = () => {
      clearTimeout(opening)
      if (!isPresent()) return
      this.line.status = 'open'
      this.reconnectAttempts = 0
      this.startHeartbeat()
      events.emit('WS_OPEN')
    }
    link.onmessage = ({ data }) => {
      if (isPresent()) this.handleMessage(data)
    }
    link.onclose = lost
    link.onerror = lost
  }

  resetAndReconnect() {
    this.line.status = 'closed'
    this.attemptReconnect()
  }

  attemptReconnect() {
    if (this.manualClose || this.reconnectTimer) return
    this.reconnectAttempts += 1
    const later = Math.max(this.reconnectAttempts - this.maxReconnectAttempts, 0)
    const interval = Math.min(this.reconnectInterval * 2 ** later, LONGEST_INTERVAL)
    console.info(`尝试重连第 ${this.reconnectAttempts} 次...`)
    // A server that restarts loses all phones at once; they must not come back at once.
    const delay = 2 * interval * Math.random()
    this.reconnectTimer = setTimeout(() => {
      this.reconnectTimer = null
      this.initWebSocket()
    }, delay)
  }

  /** Begins the attempts anew, as when the network or the user comes back. */
  resume() {
    if (this.manualClose) return
    this.reconnectAttempts = 0
    this.stopWaiting()
    this.leaveDeadLine()
    this.initWebSocket()
  }

  private stopWaiting() {
    if (this.reconnectTimer) clearTimeout(this.reconnectTimer)
    this.reconnectTimer = null
  }

  /** Where no ping has gone out for long, the phone has slept, and a line that still looks open leads nowhere. */
  private leaveDeadLine() {
    if (!this.isConnected || phoneTime() - this.beatAt < 3 * this.HEARTBEAT_INTERVAL) return
    this.line.status = 'closed'
    this.initWebSocket()
  }

  handleMessage(text: string) {
    let message: SocketMessage
    try {
      message = readAnswer(JSON.parse(text) as SocketMessage)
    } catch (error) {
      logDebug('消息解析错误：', error, text)
      return
    }
    if (message.type === 'err_tip') this.messageBuffer = [...this.messageBuffer, message].slice(-this.MAX_BUFFER)
    events.emit('WS_MESSAGE', message)
  }

  onOpen(listener: () => void) {
    events.on('WS_OPEN', listener)
  }

  offOpen(listener: () => void) {
    events.off('WS_OPEN', listener)
  }

  /** Tells the listener the buffered error texts at once, and every message from now on. */
  onMessage(listener: (message: SocketMessage) => void) {
    this.messageBuffer.forEach((message) => listener(message))
    events.on('WS_MESSAGE', listener)
  }

  offMessage(listener: (message: SocketMessage) => void) {
    events.off('WS_MESSAGE', listener)
  }

  /** Drops the message when there is no connection. */
  send(message: SocketMessage) {
    if (!this.isConnected) {
      console.warn('WebSocket未连接，准备重连')
      this.attemptReconnect()
      return
    }
    try {
      this.socketTask!.send(JSON.stringify(message))
    } catch {
      console.warn('发送失败，尝试重连')
      this.attemptReconnect()
    }
  }

  startHeartbeat() {
    this.stopHeartbeat()
    this.beatAt = phoneTime()
    this.heartbeatTimer = setInterval(() => {
      this.leaveDeadLine()
      this.beatAt = phoneTime()
      if (this.isConnected) this.send({ type: 'ping' })
    }, this.HEARTBEAT_INTERVAL)
  }

  stopHeartbeat() {
    if (this.heartbeatTimer) clearInterval(this.heartbeatTimer)
    this.heartbeatTimer = null
  }

  close() {
    this.manualClose = true
    this.stopHeartbeat()
    this.stopWaiting()
    if (!this.socketTask) return
    const link = this.socketTask
    this.socketTask = null
    this.line.status = 'closed'
    link.close(1000, 'manual close')
  }
}
