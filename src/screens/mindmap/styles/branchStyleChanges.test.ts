import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { TaskClient } from '../../../models/testing/TaskClient'
import { UploadClient } from '../../../ui/upload/testing/UploadClient'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import { applyBatchStyles } from '../map/tools/batchStyles'
import { boxStyles, getBoxStyleIndex } from './boxStyles'
import * as changes from './branchStyleChanges'
import { getConnectorShapeIndex } from './connectorOptions'
import { connectorStyles } from './connectorStyles'
import { placeCover, placeText } from './coverPlacement'

const richText = { blocks: [], entityMap: {} }

function open(attributes: Record<string, unknown>, themeId = 'organic') {
  const client = new TaskClient({
    PAPER: { map: { themeId } },
    PAPER_ITEM: {
      idea: { type: 'mainidea', paperId: 'map' },
      it: { type: 'node', paperId: 'map', parentId: 'idea', richText, ...attributes },
    },
  })
  const item = client.get('PAPER_ITEM', 'it') as PaperItemModel
  const paper = client.get('PAPER', 'map') as PaperModel
  const read = (...keys: string[]) => keys.map((key) => item.attributes[key as 'sticker'])
  return { client, item, read, place: { item, paper, entityManager: client.entityManager } }
}

test.each([
  ['loses its box on the right', { x: 300, y: 7 }, 'box', null, 75],
  ['loses its box on the left', { x: -300, y: 7 }, 'box', 'none', -75],
  ['gets a box on the left', { x: -300, y: 7 }, null, 'cloud', -525],
  ['gets another box', { x: 300, y: 7 }, 'box', 'cloud', 300],
] as const)('a branch that %s keeps its line', (_, relative, boxShape, chosen, x) => {
  const { item, place } = open({ relative, boxShape, width: 130, sticker: 'trophy' })
  changes.changeShape(place, chosen)
  expect(item.getPosition()).toEqual({ x, y: 7 })
  expect(item.get('boxShape')).toBe(chosen === 'none' ? null : chosen)
  expect(item.get('sticker')).toBeNull()
})

test('a branch whose box comes and goes stays where it is, also on a map that hasn’t been drawn', () => {
  const { item, place } = open({ relative: { x: 300, y: 7 } })
  const choose = (shape: 'cloud' | null) => {
    changes.changeShape(place, shape)
    return item.getX()
  }
  expect([choose('cloud'), choose(null), choose('cloud'), choose(null)]).toEqual([
    525, 300, 525, 300,
  ])
})

test('a sticker takes the place of box and picture, and keeps its proportions', () => {
  const { read, place } = open({ type: 'mainidea', boxShape: 'box', coverImage: { largeUrl: 'a' } })
  changes.changeSticker(place, 'sticker_12')
  const keys = ['sticker', 'boxShape', 'coverImage', 'nodeWidth', 'nodeHeight']
  expect(read(...keys)).toEqual(['sticker_12', null, null, 'medium-w', 'medium-h'])
  changes.changeWidth(place, 'small-w')
  expect(read('nodeWidth', 'nodeHeight')).toEqual(['small-w', 'small-h'])
  changes.setWebPicture(place, { id: 'photo', urls: { regular: 'large', thumb: 'small' } })
  expect(read('sticker', 'coverImage')).toEqual([
    null,
    { largeUrl: 'large', smallUrl: 'small', hideText: false },
  ])
})

test.each<[string, (place: changes.StyledPlace, uploadManager: UploadManager) => unknown]>([
  ['', (place, manager) => changes.changeSticker(place, 'sticker_12', manager)],
  [
    ' that is chosen with other styles',
    (place, uploadManager) =>
      applyBatchStyles(['idea'], { sticker: 'sticker_12' }, { ...place, uploadManager }),
  ],
])('a sticker%s also takes the place of a picture that is still on its way', async (_, choose) => {
  const client = new UploadClient({
    PAPER: { map: { permissions: { paper: { value: 'YES' } } } },
    PAPER_ITEM: { idea: { type: 'mainidea', paperId: 'map' } },
  })
  const { entityManager, uploadManager } = client
  const item = client.get('PAPER_ITEM', 'idea')
  const file = { name: 'a', uri: 'a', size: 1 }
  uploadManager.queueCoverImageUpload({ file, entityType: 'PAPER_ITEM', entityId: 'idea' })
  await client.settle()
  const place = { item, paper: client.get('PAPER', 'map'), entityManager }
  choose(place, uploadManager)
  await client.end('a')
  expect([item.get('sticker'), item.get('coverImage')]).toEqual(['sticker_12', null])
})

test('colours are marked by their exact letters, and a dark text goes with the next choice', () => {
  const { item, place } = open({})
  for (const [index, style] of boxStyles.entries()) {
    changes.changeBoxColours(place, style)
    const look = { start: item.getFillStartColour(), end: item.getFillEndColour() }
    expect(getBoxStyleIndex({ ...look, stroke: item.getStrokeColour() })).toBe(index)
    expect(item.get('textColour')).toBe([8, 21].includes(index) ? 'rgba(0,0,0,0.8)' : null)
  }
  expect(getBoxStyleIndex({ start: '#ffffff', end: '#ffffff', stroke: '#ffffff' })).toBe(-1)
  expect([boxStyles.length, connectorStyles.length]).toEqual([36, 36])
  const line = { start: 'dot', middle: 'dashed', end: 'arrow' }
  expect(getConnectorShapeIndex({ ...line, shape: null })).toBe(7)
  expect(getConnectorShapeIndex({ ...line, shape: 'wave' })).toBe(-1)
})

test('a new title is shown in lists before the service has made its plain text', () => {
  const { item, place } = open({ text: 'Old' })
  const lines = [
    [{ key: 'a', text: 'New', styles: ['bold'] }],
    [{ key: 'b', text: 'name', styles: [] }],
  ]
  changes.changeTitle(place, { lines, begun: changes.readTitle(item) })
  expect(item.getText()).toBe('New\nname')
  expect(item.getRichText()).toMatchObject({ blocks: [{ text: 'New' }, { text: 'name' }] })
})

test('a picture lies all over its box, or at a side of it with the text beside it', () => {
  const box = { width: 400, height: 256 }
  const natural = { width: 800, height: 400 }
  const left = { imageAlign: 'left', imageSize: 'large' } as const
  const picture = placeCover(left, natural, box)
  expect(picture).toMatchObject({ x: 2.5, y: (256 - 61.5) / 2, width: 123, height: 61.5 })
  expect(placeText('left', picture, box)).toEqual({ top: 10, bottom: 10, right: 0, width: 257 })
  // In the middle of what is free below the picture.
  const below = { bottom: 33.25, left: 0, width: 400, minHeight: 128, maxHeight: 128 }
  expect(placeText('top', picture, box)).toEqual(below)
  expect(placeCover(left, null, box)).toBeNull()
  expect(placeCover({ imageStyle: 'fit' }, null, box)).toEqual({
    ...{ x: 0, y: 0, ...box },
    aspect: 'xMidYMid meet',
  })
})
