import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { createBlock, createContent } from '../../../text/richText/draftContent'
import { useMapStyle } from './useMapStyle'

test('in a new style a branch gives up its shape, but its words keep their look', () => {
  const richText = createContent([createBlock('Oak', [{ offset: 0, length: 3, style: 'bold' }])])
  const oak = { type: 'node', paperId: 'map', parentId: 'idea', text: 'Oak', boxShape: 'oval' }
  const client = new TaskClient({
    PAPER: { map: { themeId: 'box' } },
    PAPER_ITEM: { idea: { type: 'mainidea', paperId: 'map' }, oak: { ...oak, richText } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const paper = client.get('PAPER', 'map')
  renderHook(() => useMapStyle(paper))
  act(() => void paper.set('themeId', 'line'))
  const { attributes } = client.get('PAPER_ITEM', 'oak')
  expect(attributes).toMatchObject({ boxShape: null, richText })
})
