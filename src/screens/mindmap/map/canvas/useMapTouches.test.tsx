import { renderHook, waitFor } from '@testing-library/react-native'
import { appInstance } from '../../../../app/appInstance'
import { getArea } from '../../../../layout/drawing/getArea'
import type { Area } from '../../../../layout/drawing/types'
import { PaperActions } from '../../../../layout/engine/PaperActions'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { MapClient } from '../../../../models/testing/MapClient'
import { createBlock, createContent } from '../../../../text/richText/draftContent'
import { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { MapLayout } from './MapLayout'
import { useMapLayout } from './useMapLayout'
import { useMapTouches } from './useMapTouches'

const findSign = ({ looks }: MapLayout, node: LayoutNode): Area => looks.getPills(node, false)[0]

// The first tap has led another branch to where the second one comes.
test.each([
  ['on a branch open that', null, [['oak'], ['oak', 'STYLE', false]]],
  ['of which the first unfolds a branch are each for what is there', findSign, [['ash']]],
])('two taps at one place %s', async (_, findFirst, calls) => {
  const richText = createContent([createBlock('Wood', [])])
  const box = { parentId: 'idea', boxShape: 'box' as const, relative: { x: 300, y: 0 }, richText }
  const items = {
    idea: { type: 'mainidea' as const, richText },
    oak: { ...box, listPosition: 1, collapsed: true },
    ash: { ...box, listPosition: 2 },
    acorn: { ...box, parentId: 'oak', listPosition: 1 },
  }
  const client = await MapClient.start(items, { themeId: 'box', layoutType: 'FULL' })
  const { entityManager } = client
  appInstance.controller = { entityManager } as never
  const paper = entityManager.getCollection('PAPER').get('map') as PaperModel
  const actions = new PaperActions({ entityManager, paperId: 'map' })
  const map = new CanvasCamera()
  const onPress = jest.fn()
  const { result } = renderHook(() => {
    const layout = useMapLayout(paper, actions) as MapLayout
    const handlers = { onPressGoTo: onPress, onPressPaperItem: onPress }
    const options = { layout, map, entityManager, handles: [], ...handlers }
    return { layout, touches: useMapTouches(options as never) }
  })
  await waitFor(() => expect(result.current.layout).not.toBeNull())
  const { layout, touches } = result.current
  for (const id of ['oak', 'ash']) {
    const node = layout.getNode(id) as LayoutNode
    const find = (id === 'oak' && findFirst) || (() => getArea(layout.looks, node))
    const { x, y, width, height } = find(layout, node)
    const middle = { x: x + width / 2, y: y + height / 2 }
    map.scrollTo(middle.x, middle.y, false)
    touches.onTap(middle, false)
  }
  expect(onPress.mock.calls).toEqual(calls)
  await client.written()
})
