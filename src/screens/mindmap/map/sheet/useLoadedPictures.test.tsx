import { act, renderHook } from '@testing-library/react-native'
import { Image } from 'react-native'
import { EventBus } from '../../../../basics/eventBus'
import { useLoadedPictures } from './useLoadedPictures'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a picture waits neither for one that never comes nor, once online, for another look', async () => {
  const missing = new Set(['hangs', 'offline'])
  let giveUp = () => {}
  const getSize = (
    url: string,
    take: (width: number, height: number) => void,
    fail: () => void,
  ) => {
    if (url === 'hangs' && missing.has(url)) giveUp = fail
    else if (missing.has(url)) fail()
    else setTimeout(() => take(20, 10), 3000)
  }
  jest.spyOn(Image, 'getSize').mockImplementation(getSize as never)
  const urls = ['hangs', 'slow', 'offline']
  const { result } = renderHook(() => useLoadedPictures(urls))
  const show = () => urls.filter((url) => result.current(url))
  const wait = () => act(() => jest.advanceTimersByTimeAsync(6000))
  await wait()
  expect(show()).toEqual(['slow'])
  missing.delete('offline')
  act(() => void EventBus.trigger('app:network', 'online'))
  await wait()
  expect(show()).toEqual(['slow', 'offline'])
  missing.clear()
  giveUp()
  await wait()
  expect(show()).toEqual(urls)
})
