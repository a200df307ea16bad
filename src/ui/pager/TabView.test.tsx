import { fireEvent, render, screen } from '@testing-library/react-native'
import { Dimensions, ScrollView, Text } from 'react-native'
import { TabView } from './TabView'

test('pages that are narrower than the window move the line under the tabs as far as others', () => {
  const onScroll = jest.fn()
  const window = Dimensions.get('window').width
  render(
    <TabView
      tabs={[{ key: 'ONE' }, { key: 'TWO' }]}
      active="ONE"
      onChange={() => {}}
      onScroll={onScroll}
      renderTab={(key) => <Text>{key}</Text>}
    />,
  )
  const width = window - 100
  const setWidth = (value: number) =>
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: value } } })
  setWidth(width)
  // Another screen covers them, in a browser.
  setWidth(0)
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
    nativeEvent: { contentOffset: { x: width }, layoutMeasurement: { width } },
  })
  expect(onScroll).toHaveBeenLastCalledWith({ x: window })
})

const drawTwo = (active: 'ONE' | 'TWO', onChange = () => {}) => (
  <TabView
    tabs={[{ key: 'ONE' }, { key: 'TWO' }]}
    active={active}
    onChange={onChange}
    renderTab={(key) => <Text>{key}</Text>}
  />
)

test('a turn goes on when the keyboard closes on its way', () => {
  render(drawTwo('ONE'))
  const pages = screen.UNSAFE_getByType(ScrollView)
  const scrollTo = jest.spyOn(pages.instance, 'scrollTo')
  screen.rerender(drawTwo('TWO'))
  scrollTo.mockClear()
  fireEvent(pages, 'contentSizeChange')
  const { width } = Dimensions.get('window')
  expect(scrollTo.mock.calls).toEqual([[{ x: width, animated: true }]])
})

test('a finger that takes the pages back on their way takes the tab back', () => {
  jest.useFakeTimers()
  const onChange = jest.fn()
  render(drawTwo('ONE', onChange))
  screen.rerender(drawTwo('TWO', onChange))
  const pages = screen.UNSAFE_getByType(ScrollView)
  fireEvent(pages, 'touchStart')
  const { width } = Dimensions.get('window')
  fireEvent.scroll(pages, {
    nativeEvent: { contentOffset: { x: 0 }, layoutMeasurement: { width } },
  })
  jest.advanceTimersByTime(500)
  expect(onChange.mock.calls).toEqual([['ONE']])
  jest.useRealTimers()
})
