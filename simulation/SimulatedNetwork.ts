import type { SendHttp } from '../src/platform/http/types'
import type { CreateRealtimeClient, RealtimeListener } from '../src/platform/realtime/types'
import type { Chance } from './Chance'
import type { TimeGlobals } from './VirtualTime'
import type { World } from './World'

const RECONNECT_DELAY = 2000

type Answer = { status: number; text: string }

/** What lies between one device and the service. */
export class SimulatedNetwork {
  isUp = true

  /** How often a request, or the answer to one that was carried out, gets lost. */
  loss = 0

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

  private delay(): number {
    return 5 + this.chance.below(200)
  }

  private carry(
    request: { method: string; url: string; headers: Record<string, string>; body: string },
    reply: (answer: Answer | null) => void,
  ): void {
    const isLost = () => !this.isUp || this.chance.happens(this.loss)
    this.world.globals.setTimeout(() => {
      if (isLost()) reply(null)
      else void this.world.answer(request).then((answer) => reply(isLost() ? null : answer))
    }, this.delay())
  }
}
