import { EventBus } from '../../basics/eventBus'
import { i18n } from '../../i18n/i18n'
import { LiveTaskList } from '../../models/tasks/LiveTaskList'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import { Item } from '../../ui/board/Item'
import { dropInZone, getPlannerColumns, placeInZones } from './plannerColumns'
import {
  pickZone,
  placeUnplanned,
  planTasks,
  type UnplannedView,
  type ZonePicks,
} from './unplannedTasks'

const nextTurn = () => new Promise((resolve) => setImmediate(resolve))

const assigned = [{ userId: 'me', byUserId: 'me', addedAt: '' }]
/** On a board its own map counts. */
const permissions = { project: { value: 'YES' }, task: { value: 'YES' } }

const planned = (zone: TaskZone, listPosition: number | null, more = {}) => ({
  assigned,
  permissions,
  zones: { me: { zone, listPosition } },
  ...more,
})

describe('the planner', () => {
  const createClient = () =>
    new TaskClient({
      PROJECT: {
        board: { permissions },
        readOnly: { permissions: { project: { value: 'NO', reason: 'NOT_ALLOWED' } } },
        archived: { archived: true },
      },
      TASK: {
        second: planned('NOW', 2048),
        first: planned('NOW', 1024, { name: 'Pay rent', projectId: 'board' }),
        next: planned('NEXT', 512),
        locked: planned('NEXT', 4096, { projectId: 'readOnly' }),
        'not placed': planned('NOW', null),
        'put away': planned('NOW', 0, { projectId: 'archived' }),
        'somebody’s': planned('NOW', 0, { assigned: [] }),
      },
    })

  test('follows what joins, leaves and moves', async () => {
    const client = createClient()
    const list = new LiveTaskList(client.entityManager, placeInZones({}))
    const read = () =>
      getPlannerColumns(list.value, i18n.t).map(({ id, label, rows }) =>
        [id, label, ...rows.map((row) => row.id)].join(' '),
      )
    expect(read()).toEqual(['1 Now first second', '2 Next next locked', '3 Soon'])
    const end = list.listen()
    client.get('TASK', 'second').set('zones', planned('LATER', 0).zones as never)
    client.get('TASK', 'first').set('status', 'ARCHIVED')
    await nextTurn()
    expect(read()).toEqual(['1 Now', '2 Next next locked', '3 Soon second'])
    end()
  })

  test('a card goes where it is dropped, if the user may plan it', () => {
    const client = createClient()
    const list = new LiveTaskList(client.entityManager, placeInZones({ keywords: ['rent'] }))
    expect(list.value.map(({ task }) => task.id)).toEqual(['first'])
    const drop = (id: string, targetId: string, previousItemId?: string, nextItemId?: string) => {
      const draggedItem = new Item({ id, task: client.get('TASK', id) })
      const event = { srcId: undefined, targetId, draggedItem, previousItemId, nextItemId }
      dropInZone(event, {
        entityManager: client.entityManager,
        navigation: { navigate() {} },
        t: i18n.t,
      })
      return client.takeSent()
    }
    // Only "first" is in sight; "second" stays below the card.
    expect(drop('next', 'NOW', 'first')).toEqual([
      ['next', ['/zones/_p0/zone', 'NOW'], ['/zones/_p0/listPosition', 3072]],
      ['next', ['/zones/_p0/listPosition', 1536]],
    ])
    expect(drop('next', 'LATER')).toEqual([
      ['next', ['/zones/_p0/zone', 'LATER'], ['/zones/_p0/listPosition', 0]],
    ])
    expect(drop('next', 'LATER')).toEqual([])
    expect(alerts).toHaveLength(0)
    expect(drop('locked', 'NOW', 'second')).toEqual([])
    expect(alerts.splice(0)).toHaveLength(1)
  })
})

describe('unplanned tasks', () => {
  const mine = { assigned, createdAt: '2024-05-01T08:00:00.000Z' }
  const due = (day: number) => ({
    dueAt: { date: `2024-06-0${day}T00:00:00.000Z`, hasTime: false },
  })
  const createClient = () =>
    new TaskClient({
      PROJECT: {
        board: { permissions },
        inbox: { permissions, type: 'INBOX' },
        template: { permissions, type: 'TEMPLATE' },
        readOnly: {},
      },
      TASK: {
        A: { ...mine, ...due(2), name: 'Rent (May)', projectId: 'board', status: 'COMPLETED' },
        B: {
          ...mine,
          name: 'Call',
          createdAt: '2024-05-02T08:00:00.000Z',
          permissions,
        },
        C: { ...mine, ...due(1), name: 'Rent', projectId: 'board', createdAt: '2024-05-03' },
        planned: planned('NEXT', 512),
        archived: { ...mine, status: 'ARCHIVED' },
        'for others': { createdAt: mine.createdAt },
        inbox: { ...mine, projectId: 'inbox' },
        template: { ...mine, projectId: 'template' },
        readOnly: { ...mine, projectId: 'readOnly' },
      },
    })

  test.each<[Partial<UnplannedView>, string]>([
    [{}, 'CBA'],
    [{ sortBy: 'due-date' }, 'CAB'],
    [{ projectId: 'board' }, 'CA'],
    [{ searchTerm: 'T (m' }, 'A'],
    [{ searchTerm: 'call', projectId: 'board' }, ''],
  ])('%j lists %s', (part, ids) => {
    const view = { sortBy: null, projectId: null, searchTerm: '', ...part }
    const list = new LiveTaskList(createClient().entityManager, placeUnplanned(view))
    expect(list.value.map(({ task }) => task.id).join('')).toBe(ids)
  })

  test('go to the end of their zones as they were first picked, but for those planned meanwhile', () => {
    const client = createClient()
    const counted = jest.fn()
    EventBus.on('rateBrisko:addedTasksToActionZone', counted)
    const plan = (...picks: [string, TaskZone | null][]) => {
      const empty: ZonePicks = new Map()
      planTasks(
        picks.reduce((last, [id, zone]) => pickZone(last, id, zone), empty),
        client.entityManager,
      )
      return client.takeSent()
    }
    expect(plan(['A', 'NOW'], ['A', null], ['gone', 'NOW'])).toEqual([])
    expect(counted).not.toHaveBeenCalled()
    client.get('TASK', 'C').updateZone(client.entityManager, 'LATER')
    client.takeSent()
    expect(plan(['B', 'NEXT'], ['A', 'NEXT'], ['C', 'NOW'], ['B', null], ['B', 'NEXT'])).toEqual([
      ['B', ['/zones/_p0/zone', 'NEXT'], ['/zones/_p0/listPosition', 1536]],
      ['A', ['/zones/_p0/zone', 'NEXT'], ['/zones/_p0/listPosition', 2560]],
    ])
    expect(counted).toHaveBeenCalledTimes(1)
  })
})
