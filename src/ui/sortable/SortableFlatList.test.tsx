import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Pressable, Text } from 'react-native'
import { SortableFlatList } from './SortableFlatList'

const press = { nativeEvent: { pageX: 0, pageY: 0, locationX: 0, locationY: 0 } }

test('a lifted row is active in its place and under the finger', () => {
  render(
    <SortableFlatList
      data={['one', 'two', 'three']}
      keyExtractor={(item) => item}
      renderItem={({ item, isActive, drag }) => (
        <Pressable role="button" onLongPress={drag}>
          <Text>{isActive ? `${item} is lifted` : item}</Text>
        </Pressable>
      )}
    />,
  )
  act(() => fireEvent(screen.getByText('two'), 'longPress', press))
  expect(screen.getAllByText('two is lifted', { includeHiddenElements: true })).toHaveLength(2)
  expect(screen.getByText('one')).toBeTruthy()
})
