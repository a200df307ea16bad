import { act, render, screen } from '@testing-library/react-native'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { BoardImagePreview } from './BoardImagePreview'

const PNG = new Uint8Array([0x89, 0x50, 0x4e, 0x47])
const picture = (last: number) => new Uint8Array([...PNG, last])

let requests: { id: string; answer: Done }[] = []

/** Shows a map with these attributes; its pictures are asked for in `requests`. */
function show(attributes: object) {
  const client = new TaskClient({ PAPER: { map: attributes } })
  appInstance.controller = { entityManager: client.entityManager } as never
  requests = []
  jest
    .spyOn(client.entityManager.service.api(), 'getImage')
    .mockImplementation(({ id }, answer) => {
      requests.push({ id, answer })
      return { abort() {} }
    })
  const map = client.get('PAPER', 'map')
  const view = render(<BoardImagePreview board={map} />)
  return { map, view }
}

const getUri = () => screen.UNSAFE_getByType('Image' as never).props.source?.uri
const answer = (index: number, status: number, body: unknown) =>
  act(() => requests[index]?.answer({ status, body }))

test('a kept picture shows at once and isn’t asked for', () => {
  show({ imageId: 'one', cachedImageId: 'one', cachedPreview: 'data:kept' })
  expect(getUri()).toBe('data:kept')
  expect(requests).toEqual([])
})

test('a picture is fetched once and kept; a refused one leaves the drawing', () => {
  const { map } = show({ imageId: 'one' })
  answer(0, 404, null)
  expect(getUri()).toBeUndefined()
  expect(map.get('cachedImageId')).toBeUndefined()

  act(() => void map.set('imageId', 'two'))
  answer(1, 200, PNG)
  expect(getUri()).toBe('data:image/png;base64,iVBORw==')
  expect(map.get('cachedPreview')).toBe(getUri())
  expect(map.get('cachedImageId')).toBe('two')
  expect(requests.map(({ id }) => id)).toEqual(['one', 'two'])

  act(() => void map.set('imageId', undefined))
  expect(getUri()).toBeUndefined()
  act(() => void map.set('imageId', 'two'))
  expect(getUri()).toBe(map.get('cachedPreview'))
  expect(requests).toHaveLength(2)
})

test('an answer that comes too late changes nothing', () => {
  const { map, view } = show({ imageId: 'old' })
  act(() => void map.set('imageId', 'new'))
  answer(1, 200, picture(2))
  const newest = getUri()
  answer(0, 200, picture(1))
  expect(getUri()).toBe(newest)
  expect(map.get('cachedImageId')).toBe('new')

  act(() => void map.set('imageId', 'third'))
  view.unmount()
  answer(2, 200, picture(3))
  expect(map.get('cachedImageId')).toBe('new')
})
