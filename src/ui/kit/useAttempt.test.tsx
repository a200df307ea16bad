import { act, renderHook } from '@testing-library/react-native'
import { EventBus } from '../../app/eventBus'
import { useAttempt } from './useAttempt'

test('only an image that has failed is loaded anew when the network is back', () => {
  const { result } = renderHook(useAttempt)
  const change = (state: 'online' | 'offline') => {
    act(() => EventBus.trigger('app:network', state))
    return result.current[0]
  }
  expect(change('online')).toBe(0)
  result.current[1]()
  expect([change('offline'), change('online'), change('online')]).toEqual([0, 1, 1])
})
