import type { SendHttp } from '../src/platform/http/types'
import type { CreateRealtimeClient, RealtimeListener } from '../src/platform/realtime/types'
import type { Chance } from './Chance'
import type { TimeGlobals } from './VirtualTime'
import type { World } from './World'

const RECONNECT_DELAY = 2000

type Answer = { status: number; text: string }

/** A call never arrives, its answer gets lost or takes so many milliseconds, or another one comes. */
export type Fault = 'unsent' | 'unanswered' | number | ((answer: Answer) => Answer)

/** The name that stands for the calls of the real-time channel; others are "GET /api/v2/init". */
export const REAL_TIME = 'real time'

/** What lies between one device and the service. */
export class SimulatedNetwork {
  isUp = true

  /** How often a request, or the answer to one that was carried out, gets lost. */
  loss = 0

  /** What goes wrong with the calls of a name until it is taken out again. */
  readonly faults = new Map<string, Fault>()

  /** What has reached the service, oldest first. */
  readonly calls: { name: string; query: string }[] = []

  constructor(
    private readonly world: World,
    private readonly chance: Chance,
  ) {}

  /** `globals` are those of the client's process: an answer to a dead one reaches nobody. */
  createHttp(globals: TimeGlobals): SendHttp {
    return (request, onEnd) => {
      let isOver = false
      const end = (answer: Answer | null) => {
        if (isOver) return
        isOver = true
        onEnd(answer ?? { status: 0 })
      }
      const { method, url, headers, body = '' } = request
      const reply = (answer: Answer | null) => globals.setTimeout(() => end(answer), this.delay())
      this.carry({ method, url, headers, body }, reply)
      return { abort: () => end(null) }
    }
  }

  /** The real-time channel, as the real client uses it: one waiting call after another. */
  createRealtime(globals: TimeGlobals): CreateRealtimeClient {
    return ({ subscribeKey }) => {
      const listeners = new Set<RealtimeListener>()
      let channel: string | null = null
      const poll = (from: string, timetoken: string) => {
        const url = `http://localhost/v2/subscribe/${subscribeKey}/${from}/0?tt=${timetoken}`
        this.carry({ method: 'GET', url, headers: {}, body: '' }, (answer) => {
          globals.setTimeout(() => take(from, timetoken, answer), this.delay())
        })
      }
      const take = (from: string, timetoken: string, answer: Answer | null) => {
        if (channel !== from) return
        if (answer?.status !== 200) {
          globals.setTimeout(() => poll(from, timetoken), RECONNECT_DELAY)
          return
        }
        const { t, m } = JSON.parse(answer.text) as { t: { t: string }; m: { d: unknown }[] }
        for (const { d } of m) for (const listener of listeners) listener.message({ message: d })
        if (channel === from) poll(from, t.t)
      }
      return {
        addListener: (listener) => listeners.add(listener),
        removeListener: (listener) => listeners.delete(listener),
        subscribe: ({ channels }) => {
          channel = channels[0] ?? null
          if (channel) poll(channel, '0')
        },
        unsubscribe: () => {
          channel = null
        },
        stop: () => {
          channel = null
        },
      }
    }
  }

  count(name: string): number {
    return this.calls.filter((call) => call.name === name).length
  }

  private delay(): number {
    return 5 + this.chance.below(200)
  }

  private carry(
    request: { method: string; url: string; headers: Record<string, string>; body: string },
    reply: (answer: Answer | null) => void,
  ): void {
    const { pathname, search: query } = new URL(request.url)
    const isRealTime = pathname.startsWith('/v2/subscribe/')
    const name = isRealTime ? REAL_TIME : `${request.method} ${pathname}`
    const isLost = () => !this.isUp || this.chance.happens(this.loss)
    this.world.globals.setTimeout(() => {
      if (isLost() || this.faults.get(name) === 'unsent') {
        reply(null)
        return
      }
      this.calls.push({ name, query })
      void this.world.answer(request).then((answer) => {
        const fault = this.faults.get(name)
        if (isLost() || !answer || typeof fault === 'string') reply(null)
        else if (typeof fault === 'number')
          this.world.globals.setTimeout(() => reply(answer), fault)
        else reply(fault ? fault(answer) : answer)
      })
    }, this.delay())
  }
}
