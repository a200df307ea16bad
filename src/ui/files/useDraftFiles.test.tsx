import { act, renderHook } from '@testing-library/react-native'
import { UploadClient } from '../upload/testing/UploadClient'
import { useDraftFiles } from './useDraftFiles'

const COMMENT = { type: 'COMMENT_ATTACHMENT', entityId: 'task', entityType: 'TASK' } as const

test('the files of a text stay when all data come anew while it is written', async () => {
  const client = new UploadClient({ TASK: { task: {} } })
  const { result, rerender } = renderHook(() => useDraftFiles(client.uploadManager, COMMENT))
  const getNames = () => result.current.done.map(({ filename }) => filename)
  act(() => result.current.add({ name: 'a', uri: 'a', size: 200 }))
  await act(() => client.settle())
  await act(() => client.end('a'))
  expect(getNames()).toEqual(['a'])

  await act(() => client.restart())
  rerender({})
  expect(getNames()).toEqual(['a'])
  act(() => result.current.clearDone())
  expect(getNames()).toEqual([])
  await act(() => client.restart())
  rerender({})
  expect(getNames()).toEqual([])
})
