import { MapClient } from '../../models/testing/MapClient'
import {
  calculateRichTextForPaperItemBasedOnDepth,
  calculateRichTextsForPaperItemAndDescendantsBasedOnDepth,
  getFontFamilyBasedOnDepth,
} from './DepthRichText'

type Content = {
  blocks: { inlineStyleRanges: { offset: number; length: number; style: string }[] }[]
}

const write = (...styles: string[]) => ({
  blocks: [
    { text: 'text', inlineStyleRanges: styles.map((style) => ({ offset: 1, length: 2, style })) },
  ],
})

const show = (richText: unknown) =>
  (richText as Content).blocks.map(({ inlineStyleRanges }) =>
    inlineStyleRanges.map(({ offset, length, style }) => `${offset} ${length} ${style}`),
  )

async function start(items: Parameters<typeof MapClient.start>[0]) {
  const client = await MapClient.start(items)
  await client.written()
  const paper = client.entityManager.getCollection('PAPER').get('map')
  if (!paper) throw new Error('No map')
  return { client, options: { entityManager: client.entityManager, paper } }
}

test.each([
  [2, '', ['0 4 fontfamily-Open Sans', '0 4 fontsize-29']],
  [-5, '', ['0 4 fontfamily-Open Sans', '0 4 fontsize-26']],
  [0, write('BOLD'), ['1 2 BOLD']],
  [
    0,
    write('fontsize-12', 'BOLD', 'fontfamily-Lato'),
    ['1 2 fontsize-36', '1 2 BOLD', '1 2 fontfamily-Open Sans'],
  ],
])('at depth %i the text %j has %j', async (depth, richText, expected) => {
  const { client, options } = await start({ a: { text: 'text', richText } })
  const paperItem = client.get('a')
  const before = JSON.stringify(paperItem.getRichText())
  const calculated = calculateRichTextForPaperItemBasedOnDepth({ ...options, paperItem, depth })
  expect(show(calculated)).toEqual([expected])
  expect(JSON.stringify(paperItem.getRichText())).toBe(before)
})

test('an item and all below it', async () => {
  const { client, options } = await start({
    idea: { type: 'mainidea' },
    a: { parentId: 'idea' },
    b: { parentId: 'idea', richText: 'markup' },
    c: { parentId: 'a' },
    loop: { parentId: 'loop' },
  })
  const calculate = (id: string) =>
    calculateRichTextsForPaperItemAndDescendantsBasedOnDepth({
      ...options,
      paperItem: client.get(id),
      startDepth: 0,
    })
  const { b, ...others } = calculate('idea')
  expect(b).toBe('markup')
  const sizes = Object.entries(others).map(([id, text]) => [id, show(text)[0]?.[1]])
  expect(Object.fromEntries(sizes)).toEqual({
    idea: '0 0 fontsize-36',
    a: '0 0 fontsize-33',
    c: '0 0 fontsize-29',
  })
  expect(() => calculate('loop')).toThrow('Recursive cycle detected.')
})

test('the family of a depth', () => {
  const families = ['Lato', 'use-0', 'Arial']
  expect(
    [0, 1, -2, 9, Number.NaN].map((depth) => getFontFamilyBasedOnDepth(families, depth)),
  ).toEqual(['Lato', 'Lato', 'Arial', 'Arial', 'Lato'])
  expect(getFontFamilyBasedOnDepth([], 1)).toBeUndefined()
})
