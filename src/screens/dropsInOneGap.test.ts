import { findMove, moveBranch } from '../layout/engine/moveBranch'
import type { LayoutNode } from '../layout/engine/types'
import { startEngine } from '../layout/testing/startEngine'
import type { TaskPlace } from '../models/tasks/dropTask'
import { listPositions } from '../models/tasks/order/listPositions'
import type { TaskModel } from '../models/tasks/TaskModel'
import * as moves from '../models/tasks/taskMoves'
import { TaskClient } from '../models/testing/TaskClient'
import { moveChild } from './mindmap/branch/childOrder'

const IDS = ['a', 'b', 'c', 'd']
const YES = { value: 'YES' } as const
const NOW = '2024-03-12T10:00:00.000Z'

/** A list of four, and how to put one of them between two others. */
interface List {
  read: () => string[]
  drop: (id: string, previousId: string, nextId: string) => void
  countSent: () => number
}

type Open = (places: number[]) => List | Promise<List>

const describeAll = <T>(places: number[], describe: (place: number) => T) =>
  Object.fromEntries(IDS.map((id, at) => [id, describe(places[at] ?? 0)]))

/** Tasks that have the same place in every list. */
function openTasks(places: number[]) {
  return new TaskClient({
    PROJECT: { board: { permissions: { 'project/task': YES } } },
    GROUP: { group: { projectId: 'board' } },
    TASK: {
      ...describeAll(places, (listPosition) => ({
        ...{ projectId: 'board', groupId: 'group', urgency: 'NORMAL' },
        assigned: [{ userId: 'me', byUserId: 'me', addedAt: NOW }],
        projectListPosition: listPosition,
        urgencyListPosition: listPosition,
        zones: { me: { zone: 'NOW', listPosition } },
        dueAt: { date: '2024-03-12T00:00:00.000Z', hasTime: false },
        schedule: { me: { dueAtListPosition: listPosition } },
      })),
      task: {
        subtasks: Object.values(describeAll(places, (listPosition) => ({ listPosition }))).map(
          (subtask, at) => ({ _id: IDS[at] ?? '', name: '', status: 'NOT_STARTED', ...subtask }),
        ),
      },
    },
  })
}

type Tasks = { map: (get: (each: TaskModel) => string) => string[] }

const ofTasks =
  (
    read: (client: TaskClient) => Tasks,
    move: (task: TaskModel, place: TaskPlace, client: TaskClient) => void,
  ): Open =>
  (places) => {
    const client = openTasks(places)
    return {
      read: () => read(client).map(({ id }) => id),
      drop: (id, previousTaskId, nextTaskId) =>
        move(client.get('TASK', id), { previousTaskId, nextTaskId }, client),
      countSent: () => client.takeSent().length,
    }
  }

const board = { projectId: 'board', groupId: 'group' }
const me = { userId: 'me', zone: 'NOW' } as const

const ofBranches =
  (x: number): Open =>
  (places) => {
    const client = new TaskClient({
      PAPER: { map: { themeId: 'speed', permissions: { paper: YES } } },
      PAPER_ITEM: describeAll(places, (listPosition) => ({
        ...{ type: 'node', paperId: 'map', parentId: 'idea', listPosition },
        relative: { x, y: 0 },
      })),
    })
    const { entityManager } = client
    const find = (id: string) => client.get('PAPER_ITEM', id)
    return {
      read: () =>
        entityManager
          .getCollection('PAPER_ITEM')
          .filterByParentId('idea')
          .orderByClockwise('speed')
          .map(({ id }) => id),
      drop: (id, previousId, nextId) =>
        moveChild(find(id), { previous: find(previousId), next: find(nextId) }, entityManager),
      countSent: () => client.takeSent().length,
    }
  }

/** On a map that is laid out by itself. */
const ofMap: Open = async (places) => {
  const branches = describeAll(places, (listPosition) => ({
    ...{ parentId: 'idea', listPosition },
    relative: { x: 500, y: 0 },
  }))
  const idea = { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 100 } as const
  const paper = { themeId: 'box', layoutType: 'FULL', permissions: { paper: YES } }
  const { client, engine } = await startEngine({ idea, ...branches }, paper)
  engine.performLayout()
  client.takeSent()
  const find = (id: string) => engine.lookupNode(null, id) as LayoutNode
  return {
    read: () => find('idea').children.map(({ id }) => id),
    drop(id, previousId, nextId) {
      const node = find(id)
      const y = (find(previousId).y + find(nextId).y) / 2
      const finger = { x: node.cx ?? 0, y }
      const move = findMove(engine, node, { by: { x: 0, y: y - node.y }, finger })
      if (move) moveBranch(engine, node, move)
      engine.performLayout()
    },
    countSent: () => client.takeSent().length,
  }
}

const lists: [string, Open][] = [
  [
    'a category of a board',
    ofTasks(
      ({ entityManager }) =>
        listPositions.getProjectOrderedTasks({ ...board, taskAttribute: 'groupId', entityManager }),
      (task, place, { entityManager }) =>
        moves.moveOnBoard(task, { ...board, ...place }, entityManager),
    ),
  ],
  [
    'tasks by urgency',
    ofTasks(
      ({ entityManager }) =>
        listPositions.getProjectOrderedTasks({ ...board, taskAttribute: 'urgency', entityManager }),
      (task, place, { entityManager }) =>
        moves.moveToUrgency(task, { urgency: 'NORMAL', ...place }, entityManager),
    ),
  ],
  [
    'the planner',
    ofTasks(
      ({ entityManager }) => listPositions.getZoneOrderedTasks({ ...me, entityManager }),
      (task, place, { entityManager }) =>
        moves.moveInZone(task, { zone: 'NOW', ...place }, entityManager),
    ),
  ],
  [
    'a day of the calendar',
    ofTasks(
      ({ entityManager }) =>
        listPositions.getScheduleOrderedTasks({ ...me, taskAttribute: 'dueAt', entityManager }),
      (task, place, { entityManager }) =>
        moves.moveToDay(task, { name: 'dueAt', day: new Date(NOW), ...place }, entityManager),
    ),
  ],
  [
    'a checklist',
    (places) => {
      const client = openTasks(places)
      return {
        read: () => client.task.getOrderedSubtasks().map(({ _id }) => _id),
        drop: (subtaskId, previousSubtaskId, nextSubtaskId) => {
          const place = { subtaskId, previousSubtaskId, nextSubtaskId }
          moves.moveSubtask(client.task, place, client.entityManager)
        },
        countSent: () => client.takeSent().length,
      }
    },
  ],
  ['branches on the right', ofBranches(300)],
  ['branches on the left', ofBranches(-300)],
  ['branches on the map itself', ofMap],
]

// What the clients hold is written to disk on later turns.
afterAll(() => new Promise((resolve) => setTimeout(resolve, 50)))

test.each(lists)('%s takes 60 drops into one gap', async (_, open) => {
  const list = await open([1024, 2048, 3072, 4096])
  // Some lists run the other way.
  let order = list.read()
  for (let drop = 0; drop < 60; drop += 1) {
    const [first, second, third, last] = order as [string, string, string, string]
    list.drop(last, second, third)
    order = [first, second, last, third]
    expect([drop, ...list.read()]).toEqual([drop, ...order])
  }
  // Hardly any others get new places.
  expect(list.countSent()).toBeLessThan(64)
})

test.each(lists)('%s whose entries have one place takes a drop between them', async (_, open) => {
  // Maps tell of it.
  jest.spyOn(console, 'warn').mockReturnValue()
  const list = await open([1024, 1024, 1024, 1024])
  const [first, second, third, last] = list.read() as [string, string, string, string]
  list.drop(last, second, third)
  expect(list.read()).toEqual([first, second, last, third])
  list.drop(first, last, third)
  expect(list.read()).toEqual([second, last, first, third])
})
