import { renderHook, waitFor } from '@testing-library/react-native'
import { Image } from 'react-native'
import { appInstance } from '../../../../app/appInstance'
import { EventBus } from '../../../../basics/eventBus'
import { PaperActions } from '../../../../layout/engine/PaperActions'
import type { LayoutNode } from '../../../../layout/engine/types'
import { StyleManager } from '../../../../layout/styles/StyleManager'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { MapClient } from '../../../../models/testing/MapClient'
import { createBlock, createContent } from '../../../../text/richText/draftContent'
import { useMapLayout } from './useMapLayout'

test('a picture beside a text gets its place once the network is back', async () => {
  const coverImage = { largeUrl: 'lamp.png', imageAlign: 'left', imageSize: 'large' } as const
  const richText = createContent([createBlock('Lamp', [])])
  const client = await MapClient.start({ idea: { type: 'mainidea', richText, coverImage } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const getSize = jest.spyOn(Image, 'getSize')
  getSize.mockImplementation(((_url: string, _take: unknown, fail: () => void) => fail()) as never)
  const paper = client.entityManager.getCollection('PAPER').get('map') as PaperModel
  const actions = new PaperActions({ entityManager: client.entityManager, paperId: 'map' })
  const { result } = renderHook(() => useMapLayout(paper, actions))
  const getPicture = () => {
    const node = result.current?.getNode('idea') as LayoutNode
    return result.current?.looks.get(node).box?.picture
  }
  await waitFor(() => expect(getSize).toHaveBeenCalled())
  expect(getPicture()).toBeUndefined()
  getSize.mockImplementation(((_url: string, take: (width: number, height: number) => void) =>
    take(200, 400)) as never)
  EventBus.trigger('app:network', 'online')
  await waitFor(() => expect(getPicture()).toMatchObject({ x: 4, url: 'lamp.png' }))
  await client.written()
})

test('a closed map gets another style with its branches where they were seen', async () => {
  const branch = { parentId: 'idea', relative: { x: 300, y: 0 } }
  const items = { idea: { type: 'mainidea' as const }, oak: branch, ash: branch }
  const client = await MapClient.start(items, { themeId: 'box', layoutType: 'FULL' })
  const { entityManager } = client
  appInstance.controller = { entityManager } as never
  const paper = entityManager.getCollection('PAPER').get('map') as PaperModel
  const actions = new PaperActions({ entityManager, paperId: 'map' })
  const { result, unmount } = renderHook(() => useMapLayout(paper, actions))
  await waitFor(() => expect(result.current).not.toBeNull())
  unmount()
  new StyleManager(entityManager).setStyle('map', 'freehand')
  const [ash, oak] = [client.get('ash').getY(), client.get('oak').getY()]
  expect(Math.abs(ash - oak)).toBeGreaterThan(30)
  await client.written()
})
