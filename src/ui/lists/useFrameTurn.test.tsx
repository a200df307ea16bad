import { act, render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { useFrameTurn } from './useFrameTurn'

const distances: Record<string, () => number> = Object.fromEntries(
  [...'abcdefgh'].map((name, index) => [name, () => Math.abs(index - 6)]),
)

function Row({ name }: { name: string }) {
  return <Text>{useFrameTurn(name === 'e', distances[name] as () => number) ? name : '.'}</Text>
}

test('rows that come at once are drawn over several frames, the nearest first; urgent ones at once', () => {
  jest.useFakeTimers()
  const getRows = () => screen.getAllByText(/./).map(({ props }) => props.children)
  const rows = Object.keys(distances).map((name) => <Row key={name} name={name} />)
  render(<View>{rows}</View>)
  expect(getRows().join('')).toBe('abc.e...')
  const frame = () => act(() => jest.advanceTimersToNextTimer())
  frame()
  expect(getRows().join('')).toBe('abc.efgh')
  frame()
  expect(getRows().join('')).toBe('abcdefgh')
  jest.useRealTimers()
})
