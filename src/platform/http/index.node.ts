import { fetchHttp } from './fetchHttp'
import type { SendHttp } from './types'

export type * from './types'

let send: SendHttp = fetchHttp

/**
 * Puts another network in place of the real one, or around it: the given function may pass a
 * request on to `fetchHttp` and delay or swallow its answer. Without an argument the real one is back.
 */
export function useHttp(network: SendHttp = fetchHttp): void {
  send = network
}

export { fetchHttp }

export const sendHttp: SendHttp = (request, onEnd, onBytes) => send(request, onEnd, onBytes)
