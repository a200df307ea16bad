import { fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList, Text } from 'react-native'
import { MeasuredList } from './MeasuredList'

test('rows keep their heights while another screen covers them, as a browser tells it', () => {
  const data = ['a', 'b', 'c']
  render(
    <MeasuredList
      data={data}
      keyExtractor={String}
      rowHeight={40}
      renderItem={({ item }) => <Text>{item}</Text>}
    />,
  )
  const setSize = (width: number, height: number) => {
    for (const row of data) {
      fireEvent(screen.getByText(row), 'layout', { nativeEvent: { layout: { width, height } } })
    }
  }
  setSize(300, 70)
  setSize(0, 0)
  const list = screen.UNSAFE_getByType(FlatList)
  expect(list.props.getItemLayout(data, 2)).toEqual({ index: 2, offset: 140, length: 70 })
})
