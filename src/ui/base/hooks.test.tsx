import { act, render } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Events } from '../../app/events'
import { compose } from './compose'
import { useForceRender } from './useForceRender'

class Board extends Events {
  name = 'Plan'
}

function Name({ of }: { of?: Board }) {
  useForceRender(of, 'change:name change:pinned')
  return <Text>{of?.name ?? 'none'}</Text>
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

test('wrapped views keep their statics, and the first wrapper is outermost', () => {
  const Screen = Object.assign(() => null, { types: ['TASK'], displayName: 'Screen' })
  const named = (name: string) => (view: { displayName?: string }) =>
    Object.assign(() => null, { displayName: `${name}(${view.displayName})` })
  const wrapped = compose(named('outer'), named('inner'))(Screen)
  expect({ ...wrapped }).toEqual({ types: ['TASK'], displayName: 'outer(inner(Screen))' })
  expect(compose()(Screen)).toBe(Screen)
})
