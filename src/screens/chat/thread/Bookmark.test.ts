import { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { Bookmark, type Thread } from './Bookmark'

const at = (minute: number) => new Date(Date.UTC(2024, 4, 15, 12, minute)).toISOString()

/** One a minute, named after it. */
const write = (from: number, to = from + 1, createdBy = 'ann') =>
  Array.from({ length: to - from }, (_, index) => {
    const minute = from + index
    const attributes = { _id: `${minute}`, createdAt: at(minute), createdBy, type: 'USER' }
    return new DiscussionMessageModel(attributes as never)
  })

/** A thread of ten messages, of which the user had seen these. */
function open({ seen = 9 } = {}) {
  const forgetLate = jest.fn()
  const held = write(0, 10)
  let thread: Thread = {
    ...{ held, shown: held, late: [], userId: 'me', isSeen: true, isFetchingNewest: false },
    forgetLate,
  }
  const bookmark = new Bookmark(at(seen), thread)
  const follow = (changes: Partial<Thread>) => {
    thread = { ...thread, ...changes }
    bookmark.follow(thread)
  }
  return {
    bookmark,
    forgetLate,
    follow,
    receive: (...messages: DiscussionMessageModel[]) => {
      const all = [...thread.held, ...messages].sort((a, b) => Number(a.id) - Number(b.id))
      follow({ held: all, shown: all })
    },
    /** The list tells where the user is. */
    look: (place: 'end' | 'above', ...inView: string[]) => {
      const { firstId: markedKey } = bookmark.look
      const isMarkedInView = markedKey !== null && inView.includes(markedKey)
      bookmark.see({ isAtEnd: place === 'end', markedKey, isMarkedInView })
    },
    /** How many are new, the message below the line, and whether the user is offered to go there. */
    state: () => {
      const { count, dividerId, isOutOfSight } = bookmark.look
      return [count, dividerId, isOutOfSight]
    },
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const wait = (time: number) => jest.advanceTimersByTime(time)

test('the line stands where the user stopped reading, until they have been there and at the end', () => {
  const { bookmark, look, state } = open({ seen: 2 })
  expect(state()).toEqual([7, '3', false])
  look('end', '9')
  expect(state()).toEqual([7, '3', true])
  // On the way there the end is still in view for a moment.
  bookmark.seek()
  wait(5000)
  expect(state()).toEqual([7, '3', false])
  look('above', '3')
  wait(5000)
  look('end', '9')
  wait(1999)
  expect(state()).toEqual([7, '3', false])
  wait(1)
  expect(state()).toEqual([0, null, false])
})

test('whoever is at the end sees a message come, and anybody else finds it marked', () => {
  const { look, receive, follow, state } = open()
  look('end', '9')
  receive(...write(10))
  expect(state()).toEqual([1, null, false])
  wait(1000)
  receive(...write(11))
  wait(1000)
  expect(state()).toEqual([1, null, false])
  wait(1000)
  expect(state()).toEqual([0, null, false])

  look('above', '3')
  receive(...write(12))
  expect(state()).toEqual([1, '12', true])
  look('end', '11')
  expect(state()).toEqual([1, '12', false])
  wait(2000)
  expect(state()).toEqual([0, null, false])

  follow({ isSeen: false })
  receive(...write(13))
  wait(5000)
  expect(state()).toEqual([1, '13', true])
  // Whoever answers has read it.
  receive(...write(14, 15, 'me'))
  expect(state()).toEqual([0, null, false])
})

test('to a message that came in late the user is led, unless it comes into view by itself', () => {
  const { bookmark, forgetLate, follow, look, receive, state } = open()
  const [late] = write(4)
  look('end', '9')
  follow({ late: late && [late] })
  expect(state()).toEqual([1, null, false])
  wait(300)
  expect(state()).toEqual([1, '4', true])
  // What comes at the end meanwhile is seen there.
  receive(...write(10))
  expect(state()).toEqual([2, null, false])
  wait(2300)
  expect(state()).toEqual([1, '4', true])
  // At the end, one hasn't passed it.
  look('above', '7')
  look('end', '9')
  expect(state()).toEqual([1, '4', true])
  bookmark.seek()
  look('above', '4')
  expect(state()).toEqual([1, '4', false])
  wait(1999)
  expect(forgetLate).not.toHaveBeenCalled()
  wait(1)
  expect(forgetLate.mock.calls).toEqual([[['4']]])
  follow({ late: [] })
  expect(state()).toEqual([0, null, false])

  look('end', '9')
  follow({ late: write(8) })
  look('end', '8', '9')
  wait(0)
  expect(forgetLate).toHaveBeenLastCalledWith(['8'])
  follow({ late: [] })

  // Among others that are unread it needs no mark of its own.
  const unread = write(11, 13)
  follow({ late: unread.slice(0, 1) })
  receive(...unread)
  expect(forgetLate).toHaveBeenLastCalledWith(['11'])
  expect(state()).toEqual([2, null, false])
})
