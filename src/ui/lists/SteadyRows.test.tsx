import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { SteadyRows } from './SteadyRows'

test('rows keep their places while a finger may be on them', () => {
  jest.useFakeTimers()
  const draw = (names: string, question = 'all') => (
    <SteadyRows rows={names.split(' ')} question={question}>
      {(rows) => <Text>{rows.join(' ')}</Text>}
    </SteadyRows>
  )
  const press = () => fireEvent(screen.getByText(/a/), 'startShouldSetResponderCapture')
  const { rerender } = render(draw('a b c'))
  rerender(draw('b a c'))
  expect(screen.getByText('b a c')).toBeTruthy()
  press()
  rerender(draw('new c a'))
  expect(screen.getByText('a c')).toBeTruthy()
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText('new c a')).toBeTruthy()
  press()
  rerender(draw('a c', 'found'))
  expect(screen.getByText('a c')).toBeTruthy()
  jest.useRealTimers()
})
