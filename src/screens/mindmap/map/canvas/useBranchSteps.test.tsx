import { renderHook } from '@testing-library/react-native'
import { PaperActions } from '../../../../layout/engine/PaperActions'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { MapClient } from '../../../../models/testing/MapClient'
import { createBlock, createContent } from '../../../../text/richText/draftContent'
import { MapLayout } from './MapLayout'
import { useBranchSteps } from './useBranchSteps'

test.each(['box', 'organic_v2'])(
  'quick presses take a branch step by step: %s',
  async (themeId) => {
    const richText = createContent([createBlock('Oak', [])])
    const place = (listPosition: number) => ({
      ...{ parentId: 'idea', listPosition, richText },
      relative: { x: 500, y: 200 * listPosition },
    })
    const items = {
      idea: { type: 'mainidea' as const },
      a: place(-200),
      b: place(0),
      c: place(200),
    }
    const client = await MapClient.start(items, { themeId, layoutType: 'FULL' })
    const { entityManager } = client
    const paper = entityManager.getCollection('PAPER').get('map') as PaperModel
    const actions = new PaperActions({ entityManager, paperId: 'map' })
    const layout = new MapLayout({ entityManager, paper, actions, getPictureSize: () => null })
    const rules = { mayMove: () => true, show: () => {} }
    const { result } = renderHook(() => useBranchSteps(layout, rules))
    const step = (isUp: boolean) => result.current('a', isUp)
    expect([step(false), step(false), step(false), step(true)]).toEqual(['2/3', '3/3', null, '2/3'])
    layout.catchUp()
    const getY = (id: string) => (layout.getNode(id) as LayoutNode).y
    expect(['a', 'b', 'c'].sort((one, other) => getY(one) - getY(other))).toEqual(['b', 'a', 'c'])
    layout.close()
    await client.written()
  },
)
