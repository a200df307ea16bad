import { fireEvent, render } from '@testing-library/react-native'
import { Text } from 'react-native'
import { useSteadyPress } from './useSteadyPress'

function List({ rows, onPress }: { rows: string[]; onPress: (row: string) => void }) {
  const press = useSteadyPress(rows)
  return rows.map((row) => (
    <Text key={row} onPress={() => press(row, () => onPress(row))}>
      {row}
    </Text>
  ))
}

test('a press misses the row that has just moved up', () => {
  jest.useFakeTimers()
  jest.advanceTimersByTime(5000)
  const pressed: string[] = []
  const onPress = (row: string) => pressed.push(row)
  const { getByText, rerender } = render(<List rows={['a', 'b', 'c', 'd']} onPress={onPress} />)
  fireEvent.press(getByText('b'))
  rerender(<List rows={['a', 'c', 'd']} onPress={onPress} />)
  fireEvent.press(getByText('c'))
  fireEvent.press(getByText('a'))
  jest.advanceTimersByTime(600)
  fireEvent.press(getByText('d'))
  expect(pressed).toEqual(['b', 'a', 'd'])
  jest.useRealTimers()
})
