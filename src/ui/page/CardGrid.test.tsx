import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet, Text } from 'react-native'
import { CardGrid } from './CardGrid'

const getCardWidth = () => StyleSheet.flatten(screen.getByText('Card').parent?.parent?.props.style)

test('cards keep their size while another screen lies over theirs', () => {
  render(
    <CardGrid>
      <Text>Card</Text>
    </CardGrid>,
  )
  const tell = (width: number) =>
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width } } })
  tell(300)
  expect(getCardWidth()).toEqual({ width: 300 })
  tell(0)
  expect(getCardWidth()).toEqual({ width: 300 })
})
