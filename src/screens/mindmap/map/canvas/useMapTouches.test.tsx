import { renderHook, waitFor } from '@testing-library/react-native'
import { appInstance } from '../../../../app/appInstance'
import { getArea } from '../../../../layout/drawing/getArea'
import { PaperActions } from '../../../../layout/engine/PaperActions'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { MapClient } from '../../../../models/testing/MapClient'
import { createBlock, createContent } from '../../../../text/richText/draftContent'
import { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { MapLayout } from './MapLayout'
import { useMapLayout } from './useMapLayout'
import { useMapTouches } from './useMapTouches'

test('a double tap opens the branch that it began on, though the map has led another one there', async () => {
  const richText = createContent([createBlock('Wood', [])])
  const box = { parentId: 'idea', boxShape: 'box' as const, relative: { x: 300, y: 0 }, richText }
  const items = {
    idea: { type: 'mainidea' as const, richText },
    oak: { ...box, listPosition: 1 },
    ash: { ...box, listPosition: 2 },
  }
  const client = await MapClient.start(items, { themeId: 'box', layoutType: 'FULL' })
  const { entityManager } = client
  appInstance.controller = { entityManager } as never
  const paper = entityManager.getCollection('PAPER').get('map') as PaperModel
  const actions = new PaperActions({ entityManager, paperId: 'map' })
  const map = new CanvasCamera()
  const onPressGoTo = jest.fn()
  const { result } = renderHook(() => {
    const layout = useMapLayout(paper, actions) as MapLayout
    const options = { layout, map, entityManager, onPressGoTo, onPressPaperItem: jest.fn() }
    return { layout, touches: useMapTouches({ ...options, handles: [] } as never) }
  })
  await waitFor(() => expect(result.current.layout).not.toBeNull())
  const { layout, touches } = result.current
  for (const id of ['oak', 'ash']) {
    const { x, y, width, height } = getArea(layout.looks, layout.getNode(id) as LayoutNode)
    const middle = { x: x + width / 2, y: y + height / 2 }
    map.scrollTo(middle.x, middle.y, false)
    touches.onTap(middle, false)
  }
  expect(onPressGoTo.mock.calls).toEqual([['oak', 'STYLE', false]])
  await client.written()
})
