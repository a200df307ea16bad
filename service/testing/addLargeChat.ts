import type { Context } from '../context'
import { openForMembers } from '../demo/chats'
import { addChat, type Line } from '../demo/createChat'
import { Demo } from '../demo/Demo'
import type { PersonKey } from '../demo/team'
import type { ChatRecord } from '../entities/records'

/** Hours between two messages, and since the last one: by then the demo user has read everything. */
const STEP = 0.5
const SINCE = 5

const writers: PersonKey[] = ['ellen', 'priya', 'priya', 'tomas', 'ellen']

const texts = [
  'Yes.',
  'The oak has come, and it is drier than the last time.',
  'Shall we take the large van on Thursday? Then everything fits in at once, and nobody has to drive twice for the two chairs that are always left over.',
  '@tomas can you look at it?',
  'First the boards.\nThen the legs.\nThen lunch.',
  'Here is how others do it: https://example.com/joinery',
  '👍',
]

export const getLargeChatName = (count: number): string => `Chat of ${count}`

function writeLine(at: number, count: number): Line {
  const hours = SINCE + (count - 1 - at) * STEP
  const text = `Message ${at + 1}: ${texts[at % texts.length]}`
  const reactions = at % 9 === 0 ? { reactions: [['grace', '❤️'] as [PersonKey, string]] } : {}
  return [writers[at % writers.length] ?? 'ellen', text, hours, reactions]
}

/**
 * A group chat of the demo user with that many messages, for tests and benchmarks of what they cost.
 * They begin with "Message 1" and so on, and all have been read.
 */
export function addLargeChat(context: Context, count: number): void {
  const demo = new Demo(context, '')
  const name = getLargeChatName(count)
  const lines = Array.from({ length: count }, (_, at) => writeLine(at, count))
  const id = addChat(demo, {
    key: name,
    name,
    members: ['ellen', 'priya', 'tomas', 'grace'],
    lines,
  })
  openForMembers(demo, context.store.get('DISCUSSION', id) as ChatRecord)
}
