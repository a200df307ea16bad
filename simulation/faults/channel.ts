import type { Chance } from '../Chance'
import { REAL_TIME } from '../SimulatedNetwork'
import type { Fault } from './Fault'

type Envelope = { d: { sequenceNumber: number } }

const scramblings: ((messages: Envelope[], chance: Chance) => Envelope[])[] = [
  (messages) => [...messages, ...messages],
  (messages) => messages.toReversed(),
  (messages, chance) => messages.filter(() => chance.happens(0.7)),
  // What is too long for the channel comes as a stub.
  (messages, chance) =>
    messages.map(({ d }) => ({
      d: chance.happens(0.5) ? d : { sequenceNumber: d.sequenceNumber, partial: true },
    })),
]

/** For a while, real-time messages come doubled, out of order, in part or not at all. */
export const scrambleChannel: Fault = ({ network }, chance) => {
  if (network.faults.delete(REAL_TIME)) return
  const scramble = chance.pick(scramblings)
  network.faults.set(REAL_TIME, ({ status, text }) => {
    if (status !== 200) return { status, text }
    const answer = JSON.parse(text) as { m: Envelope[] }
    return { status, text: JSON.stringify({ ...answer, m: scramble(answer.m, chance) }) }
  })
}
