/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { groupMessages } from './messageGroups'
import { getShown, openThread, type ThreadStart, widenThread } from './messageWindow'
import { ThreadPlace } from './ThreadPlace'
import { countUnread, findFirstUnread, isLater } from './unreadMarker'

declare const setTimeZone: (zone: string) => void

const at = (minute: number) => new Date(Date.UTC(2024, 4, 15, 12, minute)).toISOString()

const build = (
  _id: string,
  createdAt: string,
  createdBy = 'ann',
  type: 'USER' | 'NOTICE' = 'USER',
) => new DiscussionMessageModel({ _id, createdAt, createdBy, type } as never)

/** One a minute. "a" is written by Ann, "m" by the user; capitals are notices. */
const write = (senders: string) =>
  Array.from(senders, (sender, index) => {
    const name = { a: 'ann', b: 'bo', m: 'me' }[sender.toLowerCase()]
    return build(`${index}`, at(index), name, sender === sender.toUpperCase() ? 'NOTICE' : 'USER')
  })

describe('a thread', () => {
  const chat = write('a'.repeat(100))
  const count = (held: typeof chat, start: ThreadStart) => getShown(held, start).length

  test.each([
    [0, [0]],
    [20, [20]],
    [21, [21]],
    [22, [21, 22]],
    [100, [21, 41, 61, 81, 100]],
  ])('of %i messages opens with the newest and widens in steps', (length, steps) => {
    const held = chat.slice(0, length)
    let start = openThread(held)
    const shown = [count(held, start)]
    while (start !== null) {
      start = widenThread(held, start)
      shown.push(count(held, start))
    }
    expect(shown).toEqual(steps)
  })

  test('neither grows nor shrinks by what others do', () => {
    const start = openThread(chat)
    const first = (held: typeof chat) => getShown(held, start)[0]?.id
    const [older, newer] = [build('older', at(-5)), build('newer', at(200))]
    expect(first([older, ...chat, newer])).toBe('79')
    expect(first(chat.filter(({ id }) => id !== '3' && id !== '90'))).toBe('79')
    expect(first(chat.slice(0, 50))).toBe('29')
  })
})

test.each([
  ['the first of another after the last look', 'aaaa', 1, '2', 2],
  ['neither notices nor own ones before it', 'aAmbma', 0, '3', 3],
  ['none when the user has the last word', 'aaam', 0, null, 0],
  ['none when there are only notices', 'aaAB', 1, null, 0],
  ['none when all is seen', 'aaaa', 3, null, 0],
])('unread is %s', (_, senders, seen, firstId, count) => {
  const messages = write(senders)
  const found = findFirstUnread(messages, at(seen), 'me')
  expect([found, countUnread(messages, found)]).toEqual([firstId, count])
})

test('a thread stays at its end while a keyboard rises, until somebody scrolls up', () => {
  const place = new ThreadPlace()
  const scroll = (scrollTop: number, clientHeight: number) => {
    place.note({ scrollTop, clientHeight, scrollHeight: 1000 } as Element)
    return place.isAtEnd
  }
  expect([scroll(500, 500), scroll(500, 400), scroll(600, 400)]).toEqual([true, true, true])
  expect([scroll(550, 400), scroll(560, 400), scroll(590, 400)]).toEqual([false, false, true])
})

test('what was seen only moves forward', () => {
  const times = [undefined, at(1), '2024-05-15T12:02:00Z', at(3)]
  expect(times.map((seenAt) => isLater(at(2), seenAt))).toEqual([true, true, false, false])
})

describe('groups', () => {
  /** Of each message "(" if it begins a group, ")" if it ends one, "|" before a new day. */
  const draw = (messages: DiscussionMessageModel[]) =>
    groupMessages(messages)
      .flatMap((row) => [
        row.isFirstOfDay && '|',
        row.isGroupParent && '(',
        '.',
        row.isGroupEnd && ')',
      ])
      .filter(Boolean)
      .join('')

  test.each([
    ['aaa', '|(...)'],
    ['aabba', '|(..)(..)(.)'],
    // After one's own notice a new group begins, but the one before it has no end.
    ['aAa', '|(..(.)'],
    ['aBa', '|(.)(.)(.)'],
  ])('of %s', (senders, drawn) => expect(draw(write(senders))).toBe(drawn))

  test('a day is that of the device', () => {
    const messages = ['T21:59', 'T22:01', 'T23:59', 'T00:01', 'T22:01'].map((time, index) =>
      build(`${index}`, `2024-05-${index < 3 ? 15 : 16}${time}:00.000Z`),
    )
    setTimeZone('Europe/Berlin')
    expect(draw(messages)).toBe('|(.)|(...)|(.)')
    setTimeZone('UTC')
    expect(draw(messages)).toBe('|(...)|(..)')
  })

  test('only rows whose place has changed are new', () => {
    const messages = write('aaab')
    const before = groupMessages(messages.slice(1))
    const after = groupMessages(messages, before)
    expect(after.map((row) => before.includes(row))).toEqual([false, false, true, true])
  })
})
