import type { ApiResponse, Done } from '../../api/types'
import { EventBus } from '../../basics/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import type { NotificationsView } from './NotificationList'
import { NotificationPages } from './NotificationPages'

/** Ids are two digits: the minute of the notification. */
const at = (minute: string) => `2024-05-01T10:${minute}:00.000Z`

const notification = (id: string, attributes = {}) => ({
  _id: id,
  type: 'TASK' as const,
  timestamp: at(id),
  data: {},
  ...attributes,
})

const dismissed = (id: string) => notification(id, { dismissed: true })

/** The pages of a screen; the test hands out the answers. An aborted request is answered too, later. */
function open(held: object[] = [], view: NotificationsView = 'UNREAD') {
  const client = new TaskClient()
  const all = client.entityManager.getCollection('NOTIFICATION')
  all.add(held, { silent: true })
  const requests: { asked: string; done: Done; isAborted: boolean }[] = []
  jest
    .spyOn(client.entityManager.getAPI(), 'getNotifications')
    .mockImplementation((query, done) => {
      const name = query.dismissed ? 'dismissed' : 'new'
      const request = {
        asked: `${name} ${query.lt?.slice(14, 16) ?? ''}`.trim(),
        done,
        isAborted: false,
      }
      requests.push(request)
      return {
        abort() {
          request.isAborted = true
        },
      }
    })
  const pages = new NotificationPages(client.entityManager, view)
  // What a screen shows that draws itself after each event.
  let drawn: [string, boolean]
  const draw = () => {
    const { notifications, showRefreshBanner } = pages.list
    drawn = [notifications.map(({ id }) => id).join(' '), showRefreshBanner]
  }
  draw()
  pages.on('change', draw)
  pages.list.on('change', draw)
  const leave = pages.listen()
  const fail: ApiResponse = { status: 0, body: null }
  return {
    client,
    all,
    pages,
    leave,
    requests,
    list: () => drawn[0],
    hasBanner: () => drawn[1],
    asked: () => requests.map((each) => each.asked),
    answer: (notifications: object[], more?: boolean, request = requests.at(-1)) =>
      request?.done({ status: 200, body: { notifications, more } }),
    fail: (request = requests.at(-1)) => request?.done(fail),
  }
}

// What the answers brought is written to disk on later turns.
afterAll(() => new Promise((resolve) => setTimeout(resolve, 50)))

test('opening shows what is held, newest first, and asks for nothing', () => {
  const screen = open([notification('10'), dismissed('40'), notification('30')])
  expect([screen.list(), screen.asked()]).toEqual(['30 10', []])
  expect([open().pages.loading, open().asked()]).toEqual([false, []])
})

test('what arrives waits behind the banner while there is something to read', () => {
  const { all, pages, list, hasBanner } = open([notification('10')])
  const { notifications } = pages.list
  all.add(notification('20'))
  all.add(dismissed('30'))
  expect([pages.list.notifications === notifications, hasBanner()]).toEqual([true, true])
  pages.list.refresh()
  expect([list(), hasBanner()]).toEqual(['20 10', false])

  all.get('10')?.set({ data: { taskName: 'Oak' }, timestamp: at('40') })
  expect([list(), pages.list.notifications[1]?.data]).toEqual(['20 10', {}])
  all.get('20')?.set('dismissed', true)
  expect([list(), hasBanner()]).toEqual(['10', true])
  all.get('10')?.set('dismissed', true)
  expect([list(), hasBanner()]).toEqual(['', false])
  all.add(notification('50'))
  expect([list(), hasBanner()]).toEqual(['50', false])
})

test('news on a card that come with a page of older ones wait too', () => {
  const { pages, list, hasBanner, answer } = open([notification('10'), notification('20')])
  pages.maybeFetchMoreNotifications()
  const news = { version: 5, data: { taskName: 'Oak' } }
  answer([notification('10', news), notification('20', { version: 5 }), notification('05')])
  expect([list(), hasBanner()]).toEqual(['20 10 05', true])
  expect(['10', '20', '05'].map((id) => pages.list.hasNews(id))).toEqual([true, false, false])
})

test('nobody dismisses what waits behind the banner: it comes up when the rest goes', () => {
  const { client, all, pages, list, hasBanner } = open([notification('10'), notification('20')])
  all.add(notification('30'))
  all.get('10')?.set({ data: { taskName: 'Oak' }, timestamp: at('40') })
  expect(['10', '20', '30'].map((id) => pages.list.hasNews(id))).toEqual([true, false, true])
  pages.dismissAll()
  expect([list(), hasBanner(), pages.list.hasNews('10')]).toEqual(['10 30', false, false])
  expect(client.messages).toEqual([
    { type: 'DISMISS_ALL_NOTIFICATIONS', data: { timestamp: at('20') } },
  ])
})

test('a card in which one writes stays as it was when another device dismisses it with its news', () => {
  const { client, all, pages, list } = open([notification('10'), notification('20')])
  pages.list.keepWritten('10')
  all.add(notification('30'))
  all.get('10')?.set({ data: { taskName: 'Oak' }, timestamp: at('40') })
  all.get('10')?.set('dismissed', true)
  expect(list()).toBe('20 10')
  pages.dismissAll()
  expect([list(), client.messages]).toEqual([
    '30',
    [{ type: 'DISMISS_ALL_NOTIFICATIONS', data: { timestamp: at('20') } }],
  ])
})

test('the banner outlives a look at the dismissed ones, but not what it tells of', () => {
  const { all, pages, list, hasBanner, answer } = open([notification('10')])
  all.add(notification('20'))
  pages.show('DISMISSED')
  expect(hasBanner()).toBe(true)
  answer([dismissed('05')])
  all.add(dismissed('30'))
  expect(list()).toBe('30 05')
  pages.show('UNREAD')
  expect([list(), hasBanner()]).toEqual(['20 10', false])
  all.add(notification('40'))
  all.get('40')?.set('deleted', true)
  expect([list(), hasBanner()]).toEqual(['20 10', false])
})

test('older ones come page by page, one request at a time, until there are no more', () => {
  const { all, pages, list, hasBanner, asked, answer } = open([
    notification('50'),
    notification('40'),
    dismissed('05'),
  ])
  pages.maybeFetchMoreNotifications()
  pages.maybeFetchMoreNotifications()
  all.add(notification('59'))
  answer([notification('30'), notification('20')], true)
  expect([list(), hasBanner()]).toEqual(['50 40 30 20', true])
  pages.maybeFetchMoreNotifications()
  answer([notification('10')], false)
  pages.maybeFetchMoreNotifications()
  expect(asked()).toEqual(['new 40', 'new 20'])
  expect([list(), pages.more, pages.loading]).toEqual(['50 40 30 20 10', false, false])
})

test('of the dismissed, those between the held ones are asked for too', () => {
  const { pages, list, asked, answer } = open([notification('50'), dismissed('10')])
  pages.show('DISMISSED')
  pages.maybeFetchMoreNotifications()
  answer([dismissed('40'), dismissed('30')], true)
  expect(list()).toBe('40 30 10')
  pages.maybeFetchMoreNotifications()
  // Nothing in the list changes, so the list won't ask again.
  answer([dismissed('10')], true)
  answer([], true)
  expect(asked()).toEqual(['dismissed', 'dismissed 30', 'dismissed 10'])
  expect([pages.more, pages.loading]).toEqual([false, false])
})

test('answers to requests that were given up change nothing', () => {
  const { client, pages, requests, asked, answer, fail, leave, list } = open()
  pages.show('DISMISSED')
  pages.show('UNREAD')
  const [first, second] = requests
  fail(first)
  expect([pages.loading, pages.hasFailed]).toEqual([true, false])
  pages.maybeFetchMoreNotifications()
  answer([notification('20')], true, second)
  answer([dismissed('30')], false, first)
  expect([asked(), list(), pages.more]).toEqual([['dismissed', 'new'], '20', true])

  pages.maybeFetchMoreNotifications()
  pages.dismissAll()
  expect([requests.at(-1)?.isAborted, pages.loading, list()]).toEqual([true, false, ''])
  answer([notification('10')])
  expect([list(), client.entityManager.getCollection('NOTIFICATION').get('10')]).toEqual([
    '',
    undefined,
  ])
  expect(client.messages).toEqual([
    { type: 'DISMISS_ALL_NOTIFICATIONS', data: { timestamp: at('20') } },
  ])
  pages.dismissAll()
  expect(client.messages).toHaveLength(1)
  pages.show('DISMISSED')
  leave()
  expect(requests.at(-1)?.isAborted).toBe(true)
})

test('a page that fails hides nothing, and is asked for again', () => {
  const { pages, list, asked, answer, fail } = open([notification('50')])
  pages.maybeFetchMoreNotifications()
  fail()
  expect([list(), pages.loading, pages.more, pages.hasFailed]).toEqual(['50', false, true, true])
  pages.maybeFetchMoreNotifications()
  fail()
  EventBus.trigger('app:online')
  EventBus.trigger('app:online')
  answer([notification('40')], false)
  EventBus.trigger('app:online')
  expect([list(), pages.hasFailed]).toEqual(['50 40', false])
  expect(asked()).toEqual(['new 50', 'new 50', 'new 50'])
  pages.show('DISMISSED')
  fail()
  pages.show('UNREAD')
  pages.maybeFetchMoreNotifications()
  fail()
  pages.dismissAll()
  expect([list(), pages.hasFailed]).toEqual(['', false])
})
