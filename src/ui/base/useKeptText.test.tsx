import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { listDrafts } from '../../app/drafts'
import { TaskClient } from '../../models/testing/TaskClient'
import { useKeptText } from './useKeptText'

test('a text outlives its field, unless the field is emptied and closed at once', () => {
  jest.useFakeTimers()
  appInstance.controller = { entityManager: new TaskClient().entityManager } as never
  const open = () => renderHook(() => useKeptText('branch:ash'))
  const first = open()
  act(() => first.result.current[1]('Leaf'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('Leaf')
  act(() => {
    second.result.current[1]('')
    second.unmount()
  })
  expect(listDrafts('me')).toEqual([])
  jest.useRealTimers()
})
