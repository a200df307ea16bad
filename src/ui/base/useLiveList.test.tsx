import { act, render } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'
import { TaskClient } from '../../models/testing/TaskClient'
import { useLiveList } from './useLiveList'

const TYPES = ['TASK'] as const

const readBoard = (entityManager: EntityManager) => {
  const options = { projectId: 'board', taskAttribute: 'groupId', entityManager } as const
  const tasks = entityManager.getCollection('TASK').filterByProjectId(options.projectId)
  return [{ id: 'all', data: tasks.orderByProjectListPosition('groupId').models }]
}

function Board({ onDraw }: { onDraw: (ids: string[]) => void }) {
  const sections = useLiveList(TYPES, readBoard)
  onDraw(sections.flatMap(({ data }) => data.map(({ id }) => id)))
  return null
}

function Screen({ onOpen, onDraw }: { onOpen: () => void; onDraw: (ids: string[]) => void }) {
  useLayoutEffect(onOpen, [onOpen])
  return <Board onDraw={onDraw} />
}

const nextTurns = () => act(() => new Promise<void>((done) => setTimeout(done, 20)))

test('a list stays the same until its tasks join, leave or change places', async () => {
  const client = new TaskClient({
    PROJECT: { board: {} },
    TASK: {
      a: { projectId: 'board', projectListPosition: 1, name: 'A' },
      b: { projectId: 'board', projectListPosition: 2, name: 'B' },
      elsewhere: { name: 'C' },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const shown: string[][] = []
  render(<Board onDraw={(ids) => shown.push(ids)} />)
  await nextTurns()
  client.get('TASK', 'elsewhere').set('name', 'D')
  client.get('TASK', 'a').set('name', 'E')
  await nextTurns()
  expect(shown).toEqual([['a', 'b']])
  client.get('TASK', 'a').set('projectListPosition', 3)
  client.get('TASK', 'elsewhere').set('projectId', 'board')
  await nextTurns()
  expect(shown).toEqual([
    ['a', 'b'],
    ['b', 'a', 'elsewhere'],
  ])
})

test('a list is read once as it opens, and again when its tasks have changed before it listens', async () => {
  const client = new TaskClient({
    PROJECT: { board: {} },
    TASK: {
      a: { projectId: 'board', projectListPosition: 1 },
      b: { projectId: 'board', projectListPosition: 2 },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const read = jest.spyOn(client.entityManager.getCollection('TASK'), 'filterByProjectId')
  const shown: string[][] = []
  const open = async (change: () => void) => {
    read.mockClear()
    render(<Screen onOpen={change} onDraw={(ids) => shown.push(ids)} />)
    await nextTurns()
    return read.mock.calls.length
  }
  expect(await open(() => {})).toBe(1)
  await open(() => void client.get('TASK', 'a').set('projectListPosition', 3))
  expect(shown.at(-1)).toEqual(['b', 'a'])
})
