import { LiveTaskList } from '../../../models/tasks/LiveTaskList'
import { strictTranslate as t } from '../../../models/testing/strictTranslate'
import { TaskClient } from '../../../models/testing/TaskClient'
import {
  type ArchiveReach,
  countOpen,
  getPeopleOptions,
  getSections,
  getTaskAdditionalDetails,
  type PeopleTaskView,
  placeExchanged,
} from './peopleTaskSections'

// A Wednesday.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 15, 10) }))
afterEach(() => jest.useRealTimers())

/** "5-13" is noon of 13 May 2024 here. */
function at(text: string): string {
  const [month = 0, day = 0] = text.split('-').map(Number)
  return new Date(2024, month - 1, day, 12).toISOString()
}

/** "me>ann 5-13": who gave it to whom, and when. */
function assigned(...texts: string[]) {
  return texts.map((text) => {
    const [people = '', date = ''] = text.split(' ')
    const [byUserId, userId] = people.split('>')
    return { byUserId, userId, addedAt: at(date) }
  })
}

const contacts = [
  { userId: 'ann', status: 'CURRENT' },
  { userId: 'bo', status: 'INVITE_SENT', hidden: true },
  { userId: 'cy', status: 'CURRENT', blockedBy: 'me', hidden: true },
]

function start(tasks: Record<string, object>) {
  const client = new TaskClient({
    USER: { me: { contacts } },
    PROJECT: { board: {}, closed: { archived: true }, template: { type: 'TEMPLATE' } },
    TASK: tasks,
  })
  const look = (
    view: PeopleTaskView,
    partnerId: string | undefined,
    archive: ArchiveReach | null = null,
  ) => {
    const people = getPeopleOptions(view, client.get('USER', 'me'), partnerId)
    const placed = new LiveTaskList(client.entityManager, placeExchanged(people)).value
    const sections = getSections(t, view, placed, archive)
    return {
      people,
      placed,
      count: countOpen(placed),
      lists: sections.map(({ label, data }) => [label, ...data.map(({ id }) => id)].join(' ')),
      details: sections.flatMap(({ key, data }) =>
        data.map((task) => getTaskAdditionalDetails(t, task, key, people)),
      ),
    }
  }
  return { client, look }
}

test.each<[PeopleTaskView, string | undefined, string]>([
  ['RECEIVED', 'ann', 'fromAnn both'],
  ['SENT', 'ann', 'both'],
  ['SENT', 'bo', 'toBo'],
  // Blocked.
  ['SENT', 'cy', 'toCyOnBoard'],
  // No contact.
  ['SENT', 'guest', 'toGuest toGuestOnBoard'],
  ['SENT', undefined, ''],
  ['RECEIVED', 'me', 'fromAnn both'],
  ['SENT', 'me', 'own both toBo toCyOnBoard'],
])('%s in the chat with %s has %s', (view, partnerId, expected) => {
  const { client, look } = start({
    both: { assigned: assigned('ann>me 5-2', 'me>ann 5-8') },
    fromAnn: { assigned: assigned('ann>me 5-9'), projectId: 'board' },
    toBo: { assigned: assigned('me>bo 5-7') },
    toCy: { assigned: assigned('me>cy 5-6') },
    toCyOnBoard: { assigned: assigned('me>cy 5-6'), projectId: 'board' },
    toGuest: { assigned: assigned('me>guest 5-5') },
    toGuestOnBoard: { assigned: assigned('me>guest 5-5'), projectId: 'board' },
    onClosed: { assigned: assigned('me>ann 5-5', 'ann>me 5-5'), projectId: 'closed' },
    onTemplate: { assigned: assigned('me>ann 5-5', 'ann>me 5-5'), projectId: 'template' },
    own: { createdBy: 'me', createdAt: at('5-10') },
    forSelf: { createdBy: 'me', createdAt: at('5-10'), assigned: assigned('me>me 5-10') },
  })
  const { people, placed, count } = look(view, partnerId)
  const ids = placed.map(({ task }) => task.id)
  expect(ids.join(' ')).toBe(expected)
  expect(count).toBe(ids.length)
  const options = { ...people, entityManager: client.entityManager, orderTasks: true }
  const same = client.entityManager.getCollection('TASK').getPeopleTasks(options)
  expect(ids).toEqual(same.map(({ id }) => id))
})

test('days further back share a section, the newest first, and tell their dates', () => {
  const { look } = start({
    today: { assigned: assigned('me>ann 5-15') },
    monday: { assigned: assigned('me>ann 5-13') },
    friday: { assigned: assigned('me>ann 5-10') },
    tuesday: { assigned: assigned('me>ann 5-7') },
    doneThen: { status: 'COMPLETED', completedAt: at('5-8'), assigned: assigned('me>ann 1-2') },
    april: { assigned: assigned('me>ann 4-3', 'me>ann 4-9', 'bo>ann 5-15') },
    own: { createdBy: 'me', createdAt: at('3-4') },
  })
  const { lists, details } = look('SENT', 'ann')
  expect(lists).toEqual([
    'Today today',
    'Monday 13th May monday',
    'Last Week friday doneThen tuesday',
    'Last Month april',
  ])
  expect(details).toEqual([
    null,
    null,
    'Assigned on 10 May 2024',
    'Assigned on 2 Jan 2024',
    'Assigned on 7 May 2024',
    'Assigned on 9 Apr 2024',
  ])
  expect(look('SENT', 'me').details.slice(-2)).toEqual([
    'Last assigned on 9 Apr 2024',
    'Created on 4 Mar 2024',
  ])
})

test('the archive takes the place of the open tasks as far back as it has been fetched', () => {
  const archived = (date: string, day: string) => {
    return { status: 'ARCHIVED', archivedAt: at(date), assigned: assigned(`ann>me ${day}`) }
  }
  const { look } = start({
    open: { assigned: assigned('ann>me 5-1') },
    late: archived('5-14', '3-1'),
    early: archived('5-2', '4-1'),
    older: archived('4-20', '4-2'),
  })
  const since = at('5-2')
  const part = look('RECEIVED', 'ann', { since, hasMore: true })
  expect(part.lists).toEqual(['Last Month early', 'March late'])
  expect(part.details).toEqual(['Archived on 2 May 2024', 'Archived on 14 May 2024'])
  expect(part.count).toBe(1)
  expect(look('RECEIVED', 'ann', { since, hasMore: false }).lists).toEqual([
    'Last Month older early',
    'March late',
  ])
})
