import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import type { FeedRowProps } from './feedRow'
import { TaskFeedItemComponentFactory } from './TaskFeedItemComponentFactory'

const YES = { value: 'YES' }
const FROM = '2026-05-01T10:00:00.000Z'

let client: TaskClient

const completedBy = (_id: string) => ({
  type: 'UPDATE_STATUS',
  taskId: 'task',
  user: { _id, fullname: _id },
  data: { i18nCompatible: true, oldValue: 'IN_PROGRESS', value: 'COMPLETED' },
})

function start(task: object = {}, items: Record<string, object> = {}): void {
  client = new TaskClient({
    USER: {
      me: {},
      ann: { fullname: 'Ann Lee' },
      bob: { fullname: 'Bob Chen' },
      cy: { fullname: 'Cy' },
    },
    PROJECT: { board: { name: 'Workshop', permissions: { project: YES } } },
    TASK: {
      task: {
        projectId: 'board',
        status: 'COMPLETED',
        completedBy: 'ann',
        permissions: {},
        ...task,
      },
    },
    TASK_FEED_ITEM: items,
  })
  appInstance.controller = { entityManager: client.entityManager } as never
}

const onAddReactionPress = jest.fn()

function row(id: string, more: Partial<FeedRowProps> = {}) {
  const taskFeedItem = client.get('TASK_FEED_ITEM', id)
  const Row = TaskFeedItemComponentFactory.getByType(taskFeedItem.get('type'))
  const place = { task: client.task, project: client.get('PROJECT', 'board') }
  return (
    <Row
      key={id}
      taskFeedItem={taskFeedItem}
      styles={{}}
      themeStyle="STYLE_1"
      onAddReactionPress={onAddReactionPress}
      {...place}
      {...more}
    />
  )
}

type Drawn = string | { children: Drawn[] | null }

const read = (drawn: Drawn | null): string =>
  typeof drawn === 'string' ? drawn : (drawn?.children ?? []).map(read).join('')

/** Everything that the rows say, without the marks that part texts of different directions. */
const getText = () => {
  const tree = screen.toJSON() as Drawn | Drawn[] | null
  return [tree]
    .flat()
    .map(read)
    .join('|')
    .replace(/[\u2068\u2069]/g, '')
}

const canReact = () => screen.queryByRole('button', { name: 'Add reaction' }) !== null

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-02T10:00:00') }))
afterEach(() => jest.useRealTimers())

test('a row tells what was done, by whom and when; a lite one only what', () => {
  const user = { _id: 'gone', fullname: 'Z'.repeat(81), avatarUrl: null, avatarPalette: null }
  start({}, { a: { type: 'CREATE', taskId: 'task', text: 'Made it.', user, createdAt: FROM } })
  const { rerender } = render(row('a'))
  expect(getText()).toMatch(/Made it\.Z{79}… - Yesterday \d\d:00/)
  fireEvent.press(screen.getByRole('button', { name: 'Add reaction' }))
  expect(onAddReactionPress).toHaveBeenCalledWith(client.get('TASK_FEED_ITEM', 'a'))
  rerender(row('a', { lite: true }))
  expect(getText()).toBe('Made it.')
  expect(canReact()).toBe(false)
})

test('a date in a row has another name after midnight', () => {
  const text = 'Due <userdate date="2026-05-03T00:00:00.000Z" hastime="false"></userdate>.'
  start({}, { a: { type: 'CREATE', taskId: 'task', text } })
  render(row('a', { lite: true }))
  expect(getText()).toBe('Due Tomorrow.')
  act(() => jest.advanceTimersByTime(14 * 60 * 60 * 1000))
  expect(getText()).toBe('Due Today.')
})

test.each([
  ['on a board its word counts', 'CREATE', {}, true],
  ['a task without a board has its own', 'CREATE', { project: null }, false],
  ['without the task nobody reacts', 'CREATE', { task: null }, false],
  ['but to a status and to a cover the board lets them', 'UPDATE_STATUS', { task: null }, true],
  ['the same', 'UPDATE_COVER_IMAGE', { task: null }, true],
  ['but there has to be one', 'UPDATE_COVER_IMAGE', { task: null, project: null }, false],
])('the right to react: %s (%s)', (_, type, place, isAllowed) => {
  start({}, { a: { type, taskId: 'task', text: 'Did it.' } })
  render(row('a', place))
  expect(canReact()).toBe(isAllowed)
})

test.each(['CREATE', 'UPDATE_STATUS'])(
  'a board that is archived while its history is open takes the right away (%s)',
  (type) => {
    const reactions = [{ addedBy: 'ann', emoji: '🎉', addedAt: FROM }]
    start({}, { a: { type, taskId: 'task', text: 'Did it.', reactions } })
    render(row('a'))
    const permissions = { project: { value: 'NO', reason: 'PROJECT_ARCHIVED' } }
    act(() => void client.get('PROJECT', 'board').set({ permissions } as never))
    expect(canReact()).toBe(false)
    expect(screen.getByRole('button', { name: '🎉 1' })).toBeDisabled()
  },
)

test('a row waits a moment for the names in its sentence, and may be gone by then', () => {
  start(
    {},
    {
      a: {
        type: 'X',
        text: '<entity type="TASK" id="far" dynamiccontenttype="TASK_NAME">another task</entity>',
      },
    },
  )
  const answers: (() => void)[] = []
  client.entityManager.getAPI = () =>
    ({
      getEntity: (_: unknown, done: (answer: object) => void) =>
        answers.push(() => done({ status: 404, body: null })),
    }) as never
  const first = render(row('a'))
  expect(first.toJSON()).toBeNull()
  first.unmount()
  render(row('a'))
  expect(answers).toHaveLength(1)
  // A service that never answers doesn't hide what is held.
  act(() => jest.advanceTimersByTime(1000))
  expect(getText()).toMatch(/another task/)
  act(() => answers[0]?.())
  expect(getText()).toMatch(/another task/)

  // What is gone is asked for once, however many entries name it.
  screen.unmount()
  render(row('a'))
  expect(getText()).toMatch(/another task/)
  expect(answers).toHaveLength(1)
})

test('only the latest completion by somebody else offers congratulations, while the task is completed', () => {
  start({}, { 1: completedBy('ann'), 2: completedBy('bob'), 3: completedBy('me') })
  const rows = (...ids: string[]) => ids.map((id) => row(id))
  const { rerender } = render(<View>{rows('3', '2', '1')}</View>)
  const listOffers = () =>
    getText()
      .split('Changed status')
      .map((text) => text.includes('Say congrats'))
  expect(listOffers()).toEqual([false, false, true, false])
  act(() => void client.task.set({ status: 'IN_PROGRESS' }))
  expect(listOffers()).not.toContain(true)
  act(() => void client.task.set({ status: 'COMPLETED' }))
  expect(listOffers()).toEqual([false, false, true, false])
  // The old row isn't drawn again by the list.
  act(() => client.hold({ TASK_FEED_ITEM: { 4: completedBy('cy') } }))
  expect(listOffers()).not.toContain(true)
  rerender(<View>{rows('4', '3', '2', '1')}</View>)
  expect(listOffers()).toEqual([false, true, false, false, false])
})

test('a tap congratulates once, shows confetti for a second, and then the button has done its work', () => {
  const congrats = ['gone', 'bob', 'cy'].map((userId) => ({ userId, addedAt: FROM }))
  start({ congrats: congrats.slice(0, 2) }, { 1: completedBy('ann') })
  const stopped = jest.fn()
  EventBus.on('confetti:stop', stopped)
  render(row('1'))
  expect(getText()).toMatch(/Say congratsBob Chen said congrats$/)
  act(() => void client.task.set({ congrats }))
  expect(getText()).toMatch(/Bob Chen and 1 other said congrats$/)
  const button = () => screen.getByRole('button', { name: /Say congrats/ })
  fireEvent.press(button())
  fireEvent.press(button())
  expect(client.takeSent()).toHaveLength(1)
  expect(getText()).toMatch(/You and 2 others said congrats$/)
  act(() => jest.advanceTimersByTime(1100))
  expect(getText()).not.toMatch(/congrats/)
  expect(stopped).not.toHaveBeenCalled()
  screen.unmount()
  expect(stopped).toHaveBeenCalledTimes(1)
  EventBus.off('confetti:stop', stopped)
})

test.each([
  ['nobody whom the device knows has completed it', { completedBy: 'gone' }, {}],
  ['the user has no right to', {}, { project: null }],
])('there is no button when %s', (_, task, place) => {
  start(task, { 1: completedBy('ann') })
  render(row('1', place))
  expect(getText()).toMatch(/Completed/)
  expect(getText()).not.toMatch(/congrats/)
})
