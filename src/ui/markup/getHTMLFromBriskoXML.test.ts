import { ServerTime } from '../../basics/serverTime'
import { i18n } from '../../i18n/i18n'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import { TaskClient } from '../../models/testing/TaskClient'
import { getHTMLFromBriskoXML } from './getHTMLFromBriskoXML'

const annChat = generateDiscussionUuid(['me', 'ann'])

const client = new TaskClient({
  USER: {
    me: {},
    ann: { fullname: 'Ann "A" Lee' },
    bob: { fullname: 'Bob' },
    long: { fullname: 'x'.repeat(31) },
  },
  PROJECT: { inbox: { type: 'INBOX', name: 'In' }, board: { name: '' } },
  TASK: { task: { name: 'New <name>' }, line: { name: `First \n${'x'.repeat(200)}` } },
  PROJECT_BOARD: { white: { name: 'Ideas' } },
  PROJECT_BOARD_ITEM: {
    note: { type: 'note', projectBoardId: 'white' },
    unknown: { type: 'film', projectBoardId: 'white' },
  },
  PAPER: { map: { name: 'Map' } },
  PAPER_ITEM: { branch: { type: 'node', paperId: 'map' } },
  DISCUSSION: { [annChat]: {}, group: { name: 'y'.repeat(31) } },
})

function read(markup: string): string[] {
  const results: string[] = []
  getHTMLFromBriskoXML(i18n.t, markup, client.entityManager, (html) => results.push(html))
  return results
}

const entity = (type: string, id: string, contentType = `${type}_NAME`) =>
  `<entity type="${type}" id="${id}" dynamiccontenttype="${contentType}">Old &amp; gone</entity>`

const link = (href: string, name: string, id: string, text: string) =>
  `<strong><a href="${href}" class="${name}" data-id="${id}">${text}</a></strong>`

test.each([
  [entity('TASK', 'task'), link('/tasks/task', 'task-link', 'task', 'New &lt;name&gt;')],
  [entity('TASK', 'task', ''), link('/tasks/task', 'task-link', 'task', 'Old &amp; gone')],
  [entity('TASK', 'line'), link('/tasks/line', 'task-link', 'line', 'First…')],
  [entity('TASK', ''), '<strong>Old &amp; gone</strong>'],
  [entity('PROJECT', 'inbox'), '<strong>Inbox</strong>'],
  [entity('PROJECT', 'board'), link('/projects/board', 'project-link', 'board', '')],
  [
    entity('PROJECT_BOARD_ITEM', 'note', 'PROJECT_BOARD_ITEM_TEXT'),
    link('/whiteboards/white', 'project-board-link', 'white', 'Note'),
  ],
  [
    entity('PROJECT_BOARD_ITEM', 'unknown', 'PROJECT_BOARD_ITEM_TEXT'),
    link('/whiteboards/white', 'project-board-link', 'white', 'Unnamed whiteboard element'),
  ],
  [
    entity('PAPER_ITEM', 'branch', 'PAPER_ITEM_TEXT'),
    link('/branches/branch?tab=COMMENT', 'paper-item-link', 'branch', 'Unnamed branch'),
  ],
  [
    entity('DISCUSSION', 'group'),
    link(
      '/chat/group',
      'discussion-link',
      'group',
      `<span title="${'y'.repeat(31)}">${'y'.repeat(29)}…</span>`,
    ),
  ],
  [entity('USER', 'me'), '<strong>You</strong>'],
  [
    entity('USER', 'ann'),
    link(`/chat/${annChat}`, 'discussion-link', annChat, 'Ann &quot;A&quot; Lee'),
  ],
  [entity('USER', 'long'), `<strong>${'x'.repeat(29)}…</strong>`],
  [
    `${entity('USER', 'ann')}<entity type="USER" id="ann" mention="true">@Ann</entity>`,
    `${link(`/chat/${annChat}`, 'discussion-link', annChat, 'Ann &quot;A&quot; Lee')}<strong><span class="mention">@Ann</span></strong>`,
  ],
  ['<entity type="USER_GROUP" id="g">Team</entity>', '<strong>Team</strong>'],
  [
    '<entities type="USER" ids="ann,bob,long">3 others</entities>',
    `<strong title="Ann &quot;A&quot; Lee, Bob and ${'x'.repeat(29)}…">3 others</strong>`,
  ],
  ['<entities type="TASK" ids="task">a task</entities>', '<strong>a task</strong>'],
])('%s is shown as %s', (markup, html) => {
  expect(read(markup)).toEqual([html])
})

test('texts stay texts, whatever surrounds them', () => {
  const value = `is <value>&lt;b&gt; ${'x'.repeat(160)}</value>`
  const [html] = read(value)
  expect(html).toBe(
    `is <strong><span title="&lt;b&gt; ${'x'.repeat(160)}">&lt;b&gt; ${'x'.repeat(155)}…</span></strong>`,
  )
  expect(read(`<p>I'm <i>a</i> &lt;3<br>b<!-- c --></p><constructor>!</constructor>`)).toEqual([
    "I'm a &lt;3b!",
  ])
  expect(read('<remindernotes>Due</remindernotes> <a href="x?a=1&b=2" class="y">z</a>')).toEqual([
    'Due <a href="x?a=1&amp;b=2" class="y">z</a>',
  ])
})

test('an id can not leave its attribute', () => {
  const id = '&quot;&gt;&lt;script&gt;'
  expect(read(entity('TASK', id, ''))).toEqual([
    link(`/tasks/${id}`, 'task-link', id, 'Old &amp; gone'),
  ])
})

test('dates are those of the reader', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 12) })
  const time = new Date(2024, 4, 2, 9, 30).toISOString()
  expect(ServerTime.calculateServerTime().getFullYear()).toBe(2024)
  expect(read(`<userdate date="${time}" hastime="true"></userdate>`)).toEqual([
    '<strong>Tomorrow 09:30</strong>',
  ])
  expect(read('<userdate date="2024-07-03T00:00:00.000Z" hasTime="true"/>!')).toEqual([
    '<strong>3 Jul</strong>!',
  ])
  const range = 'startDate="2024-07-03" endDate="2024-07-05"'
  expect(read(`<userdaterange ${range}></userdaterange>`)).toEqual([
    '<strong>3 Jul - 5 Jul</strong>',
  ])
  expect(read('On <userdate date="null"></userdate>')).toEqual(['On '])
  jest.useRealTimers()
})

test('a sentence has one full stop, also behind a shortened month', async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 12) })
  await i18n.changeLanguage('fr')
  const tell = (day: string) => read(`→ <userdate date="${day}T00:00:00.000Z"></userdate>.`)
  expect(tell('2024-12-29')).toEqual(['→ <strong>29 déc.</strong>'])
  expect(tell('2024-06-29')).toEqual(['→ <strong>29 juin</strong>.'])
  await i18n.changeLanguage('en')
  jest.useRealTimers()
})

test('what is not held is fetched once, and its text stays when that fails', async () => {
  client.answers.set('far', {
    status: 200,
    body: { task: { _id: 'far', version: 1, name: 'Found' } },
  })
  const markup = `${entity('TASK', 'far')}${entity('TASK', 'far')}${entity('PAPER', 'gone')}`
  const html = await new Promise((resolve) =>
    getHTMLFromBriskoXML(i18n.t, markup, client.entityManager, resolve),
  )
  const found = link('/tasks/far', 'task-link', 'far', 'Found')
  expect(html).toBe(found + found + link('/mindmaps/gone', 'paper-link', 'gone', 'Old &amp; gone'))
  expect(client.requests).toEqual(['far', 'gone'])
})

test('a text that names thousands has the device ask for few of them', async () => {
  client.requests.length = 0
  const ids = Array.from({ length: 2000 }, (_, at) => `somebody-${at}`)
  const markup = `<entities type="USER" ids="${ids}">everybody</entities>`
  await new Promise((resolve) =>
    getHTMLFromBriskoXML(i18n.t, markup, client.entityManager, resolve),
  )
  expect(client.requests).toEqual(ids.slice(0, 100))
})
