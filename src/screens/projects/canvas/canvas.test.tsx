import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { EventBus } from '../../../basics/eventBus'
import { TaskClient } from '../../../models/testing/TaskClient'
import { canvas } from '../../../platform/canvas/recordingCanvas'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { defaultTheme } from '../../../ui/theme/defaultTheme'
import { ProjectCanvasScreen } from './ProjectCanvasScreen'

// The system's view is only on phones.
jest.mock('../../../platform/canvas', () =>
  jest.requireActual('../../../platform/canvas/recordingCanvas'),
)

const board = { projectId: 'board' }

let client: TaskClient
const setParams = jest.fn()

/** What the canvas was told since the last call. */
const takeCommands = () => canvas.commands.splice(0)

const change = (data: object) =>
  act(() => canvas.props?.onNativeEvent({ nativeEvent: { event_name: 'nativeChange', data } }))

beforeEach(() => {
  client = new TaskClient({
    PROJECT: { board: { name: 'Plan', members: [], permissions: { project: { value: 'YES' } } } },
    GROUP: {
      open: { ...board, name: 'Open', listPosition: 0 },
      old: { ...board, archived: true },
      below: { ...board, parentId: 'old' },
    },
    TASK: {
      first: { ...board, groupId: 'open', projectListPosition: 0 },
      free: { ...board, projectListPosition: 1024 },
      hidden: { ...board, groupId: 'below' },
      elsewhere: { projectId: 'other' },
    },
    DEPENDENCY: { link: board },
  })
  client.get('PROJECT', 'board').loaded = true
  appInstance.controller = { entityManager: client.entityManager } as never
  canvas.commands = []
  setParams.mockClear()
  render(
    <KitProvider>
      <ProjectCanvasScreen
        navigation={{ setParams } as never}
        project={client.get('PROJECT', 'board')}
        filterState={{ start: null, due: new Date(2024, 4, 3, 9), tags: ['wood'] }}
        theme={defaultTheme}
      />
    </KitProvider>,
  )
})

afterEach(() => jest.useRealTimers())

test('the canvas gets the board once, and then each change', () => {
  const [[command, payload] = []] = takeCommands()
  expect([command, payload]).toEqual([
    'updateWithProject',
    expect.objectContaining({
      project: expect.objectContaining({ _id: 'board', entityName: 'project' }),
      tasks: [
        expect.objectContaining({ _id: 'first', subtasksCount: 0, comments: null }),
        expect.objectContaining({ _id: 'free', entityName: 'task' }),
      ],
      groups: [expect.objectContaining({ _id: 'open', entityName: 'group' })],
      dependencies: [expect.objectContaining({ _id: 'link' })],
    }),
  ])
  expect(canvas.props?.filterState).toEqual({
    start: 'NULL',
    due: new Date(2024, 4, 3).toISOString(),
    tags: ['wood'],
  })
  const [first, elsewhere] = [client.get('TASK', 'first'), client.get('TASK', 'elsewhere')]
  act(() => {
    first.set('projectId', 'other')
    elsewhere.set('name', 'Not ours')
    client.entityManager.getCollection('GROUP').remove(client.get('GROUP', 'open'))
  })
  expect(takeCommands()).toEqual([
    ['modelDidChange', { updated: [expect.objectContaining({ _id: 'first' })] }],
    ['modelDidChange', { deleted: [{ _id: 'open' }] }],
  ])
  // A load of all data changes the store without a word.
  act(() => void EventBus.trigger('em:user:set'))
  expect(takeCommands()).toEqual([['updateWithProject', expect.anything()]])
})

test('what is moved and linked there is sent; what is unknown is skipped', () => {
  change({
    inserted: [{ _id: 'new', entityName: 'dependency', ...board, predecessorTaskId: 'first' }],
    updated: [
      { _id: 'gone', entityName: 'task', name: 'x' },
      { _id: 'free', entityName: 'task', groupId: 'open', position: { x: 1 } },
      { _id: 'open', entityName: 'group', groupId: null },
      {
        _id: 'me',
        entityName: 'user',
        projectSettings2: { projectId: 'board', subkey: 'zoom', value: 2 },
      },
    ],
    deleted: [{ _id: 'link', entityName: 'dependency' }],
  })
  expect(client.takeSent()).toEqual([
    ['DEPENDENCY', expect.objectContaining({ _id: 'new', createdBy: 'me' })],
    ['free', ['/groupId', 'open'], ['/projectListPosition', 1024], ['/position', { x: 1 }]],
    ['open', ['/parentId', null]],
    ['me', ['/projectSettings2/_p0/zoom', 2]],
    ['link', ['/deleted', true]],
  ])
})

test('a task that is placed there is made with its form, or taken away again', () => {
  jest.useFakeTimers()
  const placed = { _id: 'placed', entityName: 'task', groupId: 'open', position: { x: 5 } }
  const press = (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    act(() => jest.advanceTimersByTime(600))
  }
  takeCommands()
  change({ inserted: [placed] })
  press('CANCEL')
  expect(takeCommands()).toEqual([['modelDidChange', { deleted: [placed] }]])

  change({ inserted: [placed] })
  fireEvent.changeText(screen.getByLabelText('Task name'), 'Saw the legs')
  press('ADD')
  const made = { _id: 'placed', name: 'Saw the legs', groupId: 'open', position: { x: 5 } }
  expect(client.takeSent()).toEqual([['TASK', expect.objectContaining(made)]])
  expect(takeCommands().at(-1)).toEqual([
    'modelDidChange',
    { updated: [expect.objectContaining({ ...made, oldIdentifier: 'placed' })] },
  ])
  expect(setParams).toHaveBeenCalledWith({ ...board, groupId: 'open', taskId: 'placed' })
})
