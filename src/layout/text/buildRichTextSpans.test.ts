import { type BoxColour, buildRichTextSpans } from './buildRichTextSpans'
import { getFirstRichTextFontSize } from './getFirstRichTextFontSize'
import { splitBidiRuns } from './splitBidiRuns'
import { stateToHTMLOptions } from './stateToHTMLOptions'

type Range = [offset: number, length: number, style: string]

const block = (text: string, ranges: Range[], entityRanges: object[] = []) => ({
  text,
  entityRanges,
  inlineStyleRanges: ranges.map(([offset, length, style]) => ({ offset, length, style })),
})

const build = (content: object, boxColour?: BoxColour, sizeOffset?: number) =>
  buildRichTextSpans(content, 16, 'normal', 'normal', 'none', 'fill', boxColour, sizeOffset)

test('spans end where the look, the writing direction or the block does', () => {
  const first = block(
    'ab אב @Ann!',
    [
      [0, 1, 'BOLD'],
      [0, 2, 'large'],
      [1, 1, 'white'],
    ],
    [{ offset: 6, length: 4 }],
  )
  const spans = build({ blocks: [first, block('!', [])] }, 'white', 2)
  expect(spans.map(({ text }) => text)).toEqual(['a', 'b', ' ', 'אב', ' ', '@Ann', '!', '!'])
  const look = { style: 'normal', decor: 'none', fill: 'fill' }
  expect(spans[0]).toMatchObject({ ...look, weight: 'bold', size: '20px', isEntity: false })
  expect(spans[1]).toMatchObject({ ...look, weight: 'normal', color: '#3A3A3C' })
  expect(spans[5]).toEqual({ ...look, text: '@Ann', size: 16, weight: 'normal', isEntity: true })
})

test('black is written as the box wants it', () => {
  const content = { blocks: [block('a', [[0, 1, 'black']])] }
  expect([build(content), build(content, 'black')].map(([span]) => span?.color)).toEqual([
    'rgba(0,0,0,0.8)',
    '#FFFFFF',
  ])
  expect(stateToHTMLOptions().inlineStyles).toMatchObject({
    BOLD: { element: 'b' },
    verylarge: { style: { fontSize: '24px' } },
    white: { style: { color: '#FFFFFF' } },
    black: { style: { color: '#3A3A3C' } },
  })
  expect(stateToHTMLOptions('white').inlineStyles.white).toEqual({ style: { color: '#3A3A3C' } })
  expect(stateToHTMLOptions('black').inlineStyles.black).toEqual({ style: { color: '#FFFFFF' } })
})

test('texts are cut where their direction changes', () => {
  expect(splitBidiRuns('אבab')).toEqual(['אב', 'ab'])
  expect(splitBidiRuns('a 1 ب c')).toEqual(['a 1 ', 'ب', ' c'])
  expect([splitBidiRuns('ab'), splitBidiRuns('')]).toEqual([['ab'], ['']])
})

test('the first size that a text names', () => {
  const sized: Range[] = [
    [0, 1, 'BOLD'],
    [0, 1, 'fontsize-18'],
  ]
  const late = { blocks: [block('a', [[0, 1, 'BOLD']]), block('b', sized)] }
  const plain = { blocks: [block('a', []), block('b', sized)] }
  const sizes: Range[] = [
    [1, 1, 'fontsize-8'],
    [0, 2, 'fontsize-33'],
    [0, 1, 'fontsize-72'],
  ]
  const changed = { blocks: [block('ab', sizes)] }
  expect([late, changed, plain, 'text', null].map(getFirstRichTextFontSize)).toEqual([
    18,
    72,
    plain,
    'text',
    null,
  ])
})
