import type { CallFault } from '../SimulatedNetwork'
import type { Fault } from './Fault'

const PAGE = '<html><body>Please try again later</body></html>'

const answerWith = (status: number, text: string) => () => ({ status, text })

/** For a while, this happens to some of the calls of a device. */
const strike =
  (faults: CallFault[]): Fault =>
  ({ network }, chance) => {
    network.mishap = chance.happens(0.3) ? null : chance.pick(faults)
  }

/** Something on the way to the service answers in its place. */
export const failCalls = strike([
  answerWith(500, ''),
  answerWith(502, PAGE),
  answerWith(503, PAGE),
  answerWith(200, PAGE),
])

export const repeatCalls = strike(['twice'])

export const slowCallsDown = strike([3000, 40_000])

export const hangCalls = strike(['hanging'])
