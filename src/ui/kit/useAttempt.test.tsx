import { act, renderHook } from '@testing-library/react-native'
import { EventBus } from '../../basics/eventBus'
import { useAttempt } from './useAttempt'

test('only an image that has failed is loaded anew, once the network is back', () => {
  const { result } = renderHook(useAttempt)
  const change = (state: 'online' | 'offline') => {
    act(() => EventBus.trigger('app:network', state))
    return result.current[0]
  }
  const fail = () => {
    act(() => result.current[1]())
    return result.current[0]
  }
  expect([fail(), change('offline'), change('online')]).toEqual([0, 0, 1])
  // It hung while the network was away.
  expect([change('online'), fail(), fail()]).toEqual([1, 2, 2])
})
