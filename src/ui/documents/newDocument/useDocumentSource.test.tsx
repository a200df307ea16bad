import { act, renderHook } from '@testing-library/react-native'
import type { ApiResponse } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { Toast } from '../../widgets/Toast'
import { useDocumentSource } from './useDocumentSource'

const tell = jest.spyOn(Toast, 'show').mockImplementation(() => {})

beforeEach(() => tell.mockClear())

test('a form follows its template until somebody deletes that; the first one may still come', () => {
  const client = new TaskClient({ PROJECT: { spare: { name: 'Spare' } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const { result } = renderHook(() => useDocumentSource('PROJECT', 'plan'))
  const getName = () => result.current.source?.name
  const remove = (id: string) =>
    client.entityManager.getCollection('PROJECT').remove(client.get('PROJECT', id))
  expect(result.current.source).toEqual({ id: 'plan', name: 'Unknown', isHeld: false })

  act(() => client.hold({ PROJECT: { plan: { name: 'Plan' } } }))
  expect(getName()).toBe('Plan')
  act(() => client.get('PROJECT', 'plan').set('name', 'Launch'))
  expect(getName()).toBe('Launch')
  expect(tell).not.toHaveBeenCalled()
  act(() => remove('plan'))
  expect(getName()).toBeUndefined()
  expect(tell).toHaveBeenCalledTimes(1)

  act(() => result.current.setSourceId('spare'))
  expect(getName()).toBe('Spare')
  act(() => remove('spare'))
  expect(getName()).toBeUndefined()
})

test.each([
  [{ status: 200, body: { projects: [{ _id: 'plan', name: 'Plan' }] } }, 'Plan'],
  [{ status: 0, body: null }, 'Unknown'],
  [{ status: 403, body: null }, undefined],
])(
  'of a template that others share, the service is asked for the name: %j',
  async (answer, name) => {
    const client = new TaskClient()
    appInstance.controller = { entityManager: client.entityManager } as never
    jest.spyOn(client.entityManager.getAPI(), 'getEntity').mockImplementation((_, done) => {
      done(answer as ApiResponse)
      return { abort() {} }
    })
    const { result } = renderHook(() => useDocumentSource('PROJECT', 'plan'))
    await act(async () => {})
    expect(result.current.source?.name).toBe(name)
    expect(tell).toHaveBeenCalledTimes(name ? 0 : 1)
    expect(client.entityManager.getCollection('PROJECT')).toHaveLength(0)
  },
)
