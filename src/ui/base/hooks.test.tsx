import { act, render } from '@testing-library/react-native'
import { AppState, Text } from 'react-native'
import { ServerTime } from '../../api/serverTime'
import { Events } from '../../app/events'
import { compose } from './compose'
import { useClockValue } from './useClockValue'
import { useForceRender } from './useForceRender'

class Board extends Events {
  name = 'Plan'
}

function Name({ of }: { of?: Board }) {
  useForceRender(of, 'change:name change:pinned')
  return <Text>{of?.name ?? 'none'}</Text>
}

const Day = () => (
  <Text>{useClockValue(() => ServerTime.calculateServerTime().toDateString())}</Text>
)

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
