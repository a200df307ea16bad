import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { useLoadedMap } from './useLoadedMap'

test('a public map is locked until the service has taken its password', async () => {
  const client = new TaskClient({ PAPER: { map: {} } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const results = { 'paper/read': { reason: 'PUBLIC_PAPER_PASSWORD_PROTECTED' } }
  const refusal = { status: 403, body: { error: { results } } }
  const ask = jest.spyOn(client.entityManager, 'retrieveEntityAsync').mockRejectedValueOnce(refusal)
  const { result } = renderHook(() => useLoadedMap('map'))
  expect(result.current).toMatchObject({ isLoading: true, isLocked: false })
  await act(async () => {})
  expect(result.current).toMatchObject({ isLoading: false, isLocked: true, hasFailed: false })
  ask.mockResolvedValueOnce(client.get('PAPER', 'map'))
  act(() => result.current.onRetry())
  expect(result.current).toMatchObject({ isLoading: true, isLocked: false })
  await act(async () => {})
  expect(result.current).toMatchObject({ isLoaded: true, isLocked: false })
})
