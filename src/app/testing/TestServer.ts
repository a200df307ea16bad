import { applyPatchesToRecord, type Patch } from '../../entities/patchEngine'
import type { HttpRequest, SendHttp } from '../../platform/http'
import { once } from '../../platform/http/once'
import { newId } from '../../platform/random'
import type { RealtimeClient, RealtimeListener } from '../../platform/realtime'
import { type InboundMessage, listPatches, type QueuedMessage } from '../../sync/messages'

type Record = { _id: string; version: number; [name: string]: unknown }
type Answer = { status: number; body?: unknown }
type Channel = { id: string; number: number; messages: InboundMessage[] }

const LISTS: { [type: string]: string } = {
  USER: 'users',
  TASK: 'tasks',
  PROJECT: 'projects',
  REMINDER: 'reminders',
}

const NOT_REGISTERED = { status: 400, body: { error: { code: 'CLIENT_NOT_REGISTERED' } } }

const NOT_FOUND = { status: 404, body: { error: { code: 'NOT_FOUND' } } }

/** The user is where the devices are, which have nothing to tell of it. */
const timezone = Intl.DateTimeFormat().resolvedOptions().timeZone

/**
 * The service as one signed-in user sees it, in memory: it registers clients, applies what they
 * send once, and tells every client in order. A test may answer any route itself.
 */
export class TestServer {
  isDown = false
  /** What came in, as "POST /v2/sync"; a test may empty it. */
  requests: string[] = []
  /** Answers that take the place of the server's own, by the same names. */
  readonly answers = new Map<string, Answer>()
  readonly lists: { [list: string]: Record[] } = {
    users: [],
    tasks: [],
    projects: [],
    reminders: [],
  }
  /** The ids of the messages that were applied, in order. */
  readonly applied: string[] = []
  /** Whether clients hear of what is applied. */
  isTelling = true
  private readonly channels = new Map<string, Channel>()
  private readonly listeners = new Map<string, RealtimeListener>()

  constructor(readonly user: Record = { _id: 'U1', version: 1, fullname: 'Ann', timezone }) {
    this.lists.users?.push(user)
  }

  /** The network of one client. */
  readonly send: SendHttp = (request, onEnd) => {
    const end = once((answer: Answer) => {
      const text = answer.body === undefined ? '' : JSON.stringify(answer.body)
      onEnd({ status: answer.status, text })
    })
    setImmediate(() => end(this.isDown ? { status: 0 } : this.answer(request)))
    return { abort: () => end({ status: 0 }) }
  }

  /** The real-time service. */
  readonly connect = (): RealtimeClient => {
    let listener: RealtimeListener | null = null
    return {
      addListener: (added) => {
        listener = added
      },
      removeListener: () => {},
      subscribe: ({ channels: [id] }) => {
        if (id && listener) this.listeners.set(id, listener)
      },
      unsubscribe: ({ channels: [id] }) => {
        if (id) this.listeners.delete(id)
      },
      reconnect: () => {},
      stop: () => {},
    }
  }

  /** Tells every client so many things of no interest, without the real-time channel. */
  publishNoise(count: number): void {
    const { isTelling } = this
    this.isTelling = false
    for (const receiver of this.channels.keys()) {
      for (let i = 0; i < count; i += 1) this.tell(receiver, { _id: '', type: 'NOISE', data: {} })
    }
    this.isTelling = isTelling
  }

  /** Another client changes an entity. */
  change(type: string, id: string, patches: Patch[]): void {
    const data = { type, id, patches }
    this.apply({ _id: `other-${this.applied.length}`, type: 'UPDATE_ENTITY', data }, 'other')
  }

  /** The next registrations begin new channels, as after each step of a sign-up. */
  endChannels(): void {
    this.channels.clear()
  }

  find(type: string, id: string): Record | undefined {
    return this.lists[LISTS[type] ?? '']?.find(({ _id }) => _id === id)
  }

  private answer(request: HttpRequest): Answer {
    const { pathname, searchParams } = new URL(request.url)
    const name = `${request.method} ${pathname.replace('/api/', '/')}`
    this.requests.push(name)
    const clientId = request.headers['X-Client-Id'] ?? ''
    const answer = this.answers.get(name)
    if (answer && answer.status >= 400 && answer.status < 500)
      return { body: { error: {} }, ...answer }
    return answer ?? this.answerRoute(name, clientId, searchParams, request.body)
  }

  private answerRoute(
    name: string,
    clientId: string,
    query: URLSearchParams,
    body: string | undefined,
  ): Answer {
    if (name === 'POST /v2/client') return this.register(clientId)
    if (name === 'GET /v2/time') return { status: 200, body: { serverTime: Date.now() } }
    if (name === 'GET /v2/init') {
      const answer = { ...this.lists, user: this.user, undismissedNotificationCount: 0 }
      return { status: 200, body: structuredClone(answer) }
    }
    const [, list = '', id] = /^GET \/v2\/(tasks|users|reminders)\/(.+)$/.exec(name) ?? []
    if (id) {
      const entity = this.lists[list]?.find(({ _id }) => _id === id)
      return entity ? { status: 200, body: { [list]: [entity] } } : NOT_FOUND
    }
    if (name === 'GET /v2/messages') return this.getMessages(clientId, Number(query.get('start')))
    if (name === 'POST /v2/sync') {
      if (!this.channels.has(clientId)) return NOT_REGISTERED
      const { messages } = JSON.parse(body ?? '') as { messages: QueuedMessage[] }
      for (const message of messages) this.apply(message, clientId)
      const results = messages.map(({ _id }) => ({ messageId: _id, status: 200 }))
      this.tell(clientId, {
        _id: `results-${this.applied.length}`,
        type: 'SYNC_RESULTS',
        data: { results },
      })
    }
    return { status: 204 }
  }

  private register(clientId: string): Answer {
    const channel = this.channels.get(clientId) ?? { id: newId(), number: 100, messages: [] }
    this.channels.set(clientId, channel)
    return { status: 200, body: { channelId: channel.id, sequenceNumber: channel.number } }
  }

  private getMessages(clientId: string, start: number): Answer {
    const messages = this.channels.get(clientId)?.messages
    if (!messages) return { status: 404 }
    return { status: 200, body: { messages: messages.filter((m) => m.sequenceNumber >= start) } }
  }

  private apply(message: Pick<QueuedMessage, '_id' | 'type' | 'data'>, clientId: string): void {
    if (this.applied.includes(message._id)) return
    this.applied.push(message._id)
    const { type, data } = message
    const told = { ...data }
    if (type === 'CREATE_ENTITY') {
      this.lists[LISTS[data.type as string] ?? '']?.push(structuredClone(data.attributes) as Record)
    } else if (type === 'UPDATE_ENTITY') {
      const record = this.find(data.type as string, data.id as string)
      if (!record) return
      applyPatchesToRecord(record, listPatches(message))
      record.version += 1
      told.version = record.version
    }
    for (const receiver of this.channels.keys()) {
      this.tell(receiver, { ...message, clientId, data: told })
    }
  }

  private tell(
    receiver: string,
    message: Pick<InboundMessage, '_id' | 'type' | 'data'> & { clientId?: string },
  ): void {
    const channel = this.channels.get(receiver)
    if (!channel) return
    channel.number += 1
    const { number: sequenceNumber } = channel
    const whole = { clientId: '', timestamp: new Date().toISOString(), ...message, sequenceNumber }
    channel.messages.push(whole)
    if (this.isTelling) this.listeners.get(channel.id)?.message({ message: structuredClone(whole) })
  }
}
