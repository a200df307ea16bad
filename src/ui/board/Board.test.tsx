import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../kit/KitProvider'
import { Tabs } from '../widgets/Tabs'
import { Board, type BoardHandle, type BoardProps } from './Board'
import { BoardRepository } from './BoardRepository'
import { type BoardColumnData, SORT_TYPES } from './boardTypes'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const row = (client: TaskClient, id: string, groupId: string | null) => ({
  id,
  groupId,
  task: client.get('TASK', id),
})

function show(
  makeColumns: (client: TaskClient) => BoardColumnData[],
  props: Partial<BoardProps> = {},
) {
  const client = new TaskClient({
    USER: { me: {} },
    PROJECT: { board: {} },
    GROUP: { shop: { name: 'Shop' }, window: { name: 'Window', parentId: 'shop' } },
    TASK: {
      sew: { name: 'Sew', groupId: 'shop' },
      clean: { name: 'Clean', groupId: 'window' },
      knit: { name: 'Knit' },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const repository = new BoardRepository(makeColumns(client))
  const calls = { onItemPress: jest.fn(), onScrollEnd: jest.fn(), toggleTaskCreate: jest.fn() }
  const board = createRef<BoardHandle>()
  render(
    <KitProvider>
      <Board
        ref={board}
        boardRepository={repository}
        sortBy={SORT_TYPES.GROUP}
        {...calls}
        {...props}
      />
    </KitProvider>,
  )
  return { client, repository, board, ...calls }
}

const makeCategories = (client: TaskClient): BoardColumnData[] => [
  {
    id: 1,
    group: Object.assign(client.get('GROUP', 'shop'), { level: 0 }),
    rows: [row(client, 'sew', 'shop')],
    onEditGroup: jest.fn(),
    subGroups: [
      {
        id: 10,
        group: Object.assign(client.get('GROUP', 'window'), { level: 1 }),
        rows: [row(client, 'clean', 'window')],
      },
    ],
  },
  { id: 2, group: null, rows: [] },
]

const press = (text: string) => fireEvent.press(screen.getByText(text))

test('categories have their headers, and follow new data and new names', () => {
  const { client, repository } = show(makeCategories)
  // Cards count with those of sub-categories, headers don't.
  expect(screen.getByRole('heading', { name: 'Shop, 2 tasks' })).toBeTruthy()
  expect(screen.getByRole('heading', { name: 'Window, a task' })).toBeTruthy()
  expect(screen.getByText('Uncategorized')).toBeTruthy()
  expect(screen.getByText('Add new tasks here')).toBeTruthy()
  act(() => {
    client.get('GROUP', 'window').set('name', 'Cellar')
    const [shop, none] = makeCategories(client)
    if (shop && none) repository.update([shop, { ...none, rows: [row(client, 'knit', null)] }])
  })
  expect(screen.getByText('Cellar')).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Knit' })).toBeTruthy()
  expect(screen.queryByText('Add new tasks here')).toBeNull()
  // Until the next test's clock.
  act(() => jest.advanceTimersByTime(1000))
})

test('a card opens once, and a double press on a header asks for a new task there', () => {
  const { onItemPress, toggleTaskCreate } = show(makeCategories)
  fireEvent.press(screen.getByRole('button', { name: 'Sew' }))
  fireEvent.press(screen.getByRole('button', { name: 'Sew' }))
  expect(onItemPress.mock.calls).toMatchObject([[{ id: 'sew' }]])
  for (const [header, value] of [
    ['Window', 'window'],
    ['Uncategorized', null],
  ] as const) {
    press(header)
    expect(toggleTaskCreate).not.toHaveBeenCalledWith(value)
    press(header)
    expect(toggleTaskCreate).toHaveBeenLastCalledWith(value)
  }
  act(() => jest.advanceTimersByTime(1000))
})

test('a press on the tab of a board brings the columns in view to their top', () => {
  const { repository } = show(makeCategories)
  const scrolled: unknown[] = []
  for (const id of [1, 2]) {
    repository.setListView(id, {
      scrollTo: ({ y }: { y: number }) => scrolled.push([id, y]),
    } as never)
  }
  const tab = (key: string) => ({ key, label: key, action() {} })
  render(<Tabs currentAction="Workflow" actions={[tab('Workflow'), tab('Urgency')]} />)
  fireEvent.press(screen.getByRole('tab', { name: 'Workflow' }))
  expect(scrolled).toEqual([
    [1, 0],
    [2, 0],
  ])
})

test('a board with one column has no header', () => {
  show((client) => [{ id: 1, group: null, rows: [row(client, 'knit', null)] }])
  expect(screen.getByRole('button', { name: 'Knit' })).toBeTruthy()
  expect(screen.queryByText('Uncategorized')).toBeNull()
})

test('zones have their own titles', () => {
  const zones = (client: TaskClient): BoardColumnData[] => [
    { id: 1, zone: 'NOW', label: 'Now', rows: [row(client, 'knit', null)] },
    { id: 2, zone: 'LATER', label: 'Soon', rows: [] },
  ]
  const { toggleTaskCreate } = show(zones, { sortBy: SORT_TYPES.ZONE })
  press('Soon')
  press('Soon')
  expect(toggleTaskCreate).toHaveBeenLastCalledWith('LATER')
})
