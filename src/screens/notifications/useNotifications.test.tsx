import { renderHook } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { useNotifications } from './useNotifications'

test('who opens the dismissed ones isn’t told that there are none before they have come', () => {
  const client = new TaskClient({ USER: { me: {} } })
  appInstance.controller = { entityManager: client.entityManager } as never
  jest.spyOn(client.entityManager.getAPI(), 'getNotifications').mockReturnValue({ abort() {} })
  const { result } = renderHook(() => useNotifications('DISMISSED').loading)
  expect(result.current).toBe(true)
})
