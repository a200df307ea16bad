import { act, render } from '@testing-library/react-native'
import { AppState, Text } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { Events } from '../../basics/events'
import { ServerTime } from '../../basics/serverTime'
import { TaskClient } from '../../models/testing/TaskClient'
import { compose } from './compose'
import { useClockValue } from './useClockValue'
import { useForceRender } from './useForceRender'
import { useUser } from './useUser'

class Board extends Events {
  name = 'Plan'
  revision = 0
}

function Name({ of }: { of?: Board }) {
  useForceRender(of, 'change:name change:pinned')
  return <Text>{of?.name ?? 'none'}</Text>
}

const Day = () => (
  <Text>{useClockValue(() => ServerTime.calculateServerTime().toDateString())}</Text>
)

function Me({ onDraw }: { onDraw: (name: string | undefined) => void }) {
  onDraw(useUser('me')?.get('fullname'))
  return null
}

test('a view follows its model, also one that comes later', () => {
  const board = new Board()
  const { getByText, rerender } = render(<Name />)
  rerender(<Name of={board} />)
  for (const [event, name] of Object.entries({ 'change:name': 'Fair', 'change:pinned': 'Ball' })) {
    board.name = name
    act(() => void board.trigger(event))
    getByText(name)
  }
})

/** A message of the service comes while this is being drawn. */
function Rest({ of: board }: { of: Board }) {
  board.name = 'Fair'
  board.revision = 1
  return null
}

test('a view shows what has changed while the rest of its page was being drawn', () => {
  const board = new Board()
  const { getByText } = render(
    <>
      <Name of={board} />
      <Rest of={board} />
    </>,
  )
  getByText('Fair')
})

test('another store, which a load brings, is drawn by all that is shown, and by what comes later once', () => {
  const bringStore = (fullname: string) => {
    const { entityManager } = new TaskClient({ USER: { me: { fullname } } })
    appInstance.controller = { entityManager } as never
    act(() => void EventBus.trigger('em:user:set'))
  }
  const [early, late] = [jest.fn(), jest.fn()]
  bringStore('Ann')
  render(<Me onDraw={early} />)
  bringStore('Ann Lee')
  render(<Me onDraw={late} />)
  expect([early.mock.calls, late.mock.calls]).toEqual([[['Ann'], ['Ann Lee']], [['Ann Lee']]])
})

test('what changes with the time does so at midnight, and at once when a device wakes up', () => {
  const [[, tell] = []] = jest.mocked(AppState.addEventListener).mock.calls
  // Midnight is when the service says so: this device is ten seconds ahead.
  jest.useFakeTimers({ now: new Date(2024, 11, 31, 23, 59, 40) })
  ServerTime.storeLocalServerTimeDifference(10_000)
  const { getByText } = render(<Day />)
  getByText('Tue Dec 31 2024')
  act(() => jest.advanceTimersByTime(30_000))
  getByText('Wed Jan 01 2025')
  jest.setSystemTime(new Date(2025, 0, 3, 8))
  act(() => tell?.('active'))
  getByText('Fri Jan 03 2025')
  ServerTime.storeLocalServerTimeDifference(0)
  jest.useRealTimers()
})

test('wrapped views keep their statics, and the first wrapper is outermost', () => {
  const Screen = Object.assign(() => null, { types: ['TASK'], displayName: 'Screen' })
  const named = (name: string) => (view: { displayName?: string }) =>
    Object.assign(() => null, { displayName: `${name}(${view.displayName})` })
  const wrapped = compose(named('outer'), named('inner'))(Screen)
  expect({ ...wrapped }).toEqual({ types: ['TASK'], displayName: 'outer(inner(Screen))' })
  expect(compose()(Screen)).toBe(Screen)
})
