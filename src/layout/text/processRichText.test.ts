import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { MapClient } from '../../models/testing/MapClient'
import { formatBranchText } from './formatBranchText'
import { processRichText } from './processRichText'
import { processRichTextOrganic } from './processRichTextOrganic'
import { processRichTextStyles, type TextSpan } from './textProperties'

type Attributes = Partial<PaperItemAttributes>

let warnings: jest.SpyInstance

beforeEach(() => {
  warnings = jest.spyOn(console, 'warn').mockReturnValue().mockClear()
})

/** A rich text with a block for each text, all in one font. */
const write = (texts: string[], ...styles: string[]) => ({
  blocks: texts.map((text) => ({
    text,
    inlineStyleRanges: styles.map((style) => ({ offset: 0, length: text.length, style })),
  })),
})

async function measure(attributes: Attributes, fontSize = 16, picture = { align: '', size: 0 }) {
  const paper = { depthSettings: [{ fontSize, fontFamily: 'Lato' }] }
  const textProperties = { size: 16 }
  const client = await MapClient.start({ a: { textProperties, height: 42, ...attributes } }, paper)
  const model = client.get('a')
  const map = model.getPaper(client.entityManager)
  if (!map) throw new Error('No map')
  const process = () =>
    processRichText(
      client.entityManager,
      map,
      { model, depth: 1 },
      picture.align as 'left',
      picture.size,
      picture.size,
    )
  const first = process()
  const height = model.getHeight()
  // Drawing again finds nothing to change.
  expect([process(), model.getHeight()]).toEqual([first, height])
  expect(client.takeSent()).toEqual([])
  await client.written()
  const { textHeight, textLines, textLinesMaxFontSizes: sizes } = first
  const lines = textLines.map((line) => line.map(({ text }) => text).join('|'))
  return { lines, textHeight: round(textHeight), sizes, height: round(height) }
}

const round = (value: number) => Number(value.toFixed(2))

const words = write(['Hello world again'])
const small = { nodeWidth: 'small-w', richText: words }

test.each<[string, Attributes, object]>([
  [
    'a line for each word',
    small,
    { lines: ['Hello', 'world', 'again'], textHeight: 94.08, sizes: [16, 16, 16], height: 114.08 },
  ],
  [
    'no room for more than one line',
    { ...small, nodeHeight: 'small-h' },
    { lines: ['Hello…'], textHeight: 22.4, sizes: [16, 16, 16], height: 42 },
  ],
  [
    'large letters in a low box',
    { nodeHeight: 'small-h', richText: write(['Oak and elm and ash'], 'fontsize-33') },
    { lines: ['Oak and…'], textHeight: 46.2 },
  ],
  [
    'a box that is higher than its first lines',
    { ...small, richText: write([Array(9).fill('Oak').join(' ')], 'fontsize-33') },
    { lines: [...Array(7).fill('Oak'), 'Oak…'], textHeight: 388.08, height: 408.08 },
  ],
  [
    'a single line whose height is no whole number',
    { richText: write(['Oak'], 'fontsize-33') },
    { lines: ['Oak'], textHeight: 46.2, height: 66.2 },
  ],
  [
    'a word that is too long',
    { ...small, richText: write(['Supercalifragilistic']) },
    { lines: ['Supercal', 'ifragilistic'], textHeight: 62.72, height: 82.72 },
  ],
  [
    'two blocks',
    { richText: write(['one', 'two']) },
    { lines: ['one', '\n|two'], sizes: [16, 16] },
  ],
  [
    'a line break inside a block',
    { richText: write(['one\ntwo']) },
    { lines: ['one', '\n|two'], sizes: [16, 16] },
  ],
  [
    'a tiny box',
    { nodeWidth: 'user-w', width: 30, text: 'Hello world' },
    { lines: ['Hello world'], textHeight: 16, sizes: [16], height: 42 },
  ],
  [
    'a tiny box with two paragraphs',
    { nodeWidth: 'user-w', width: 30, text: 'Hello\nworld' },
    { lines: ['Hello world'] },
  ],
  [
    'a box that ends at an empty line',
    { ...small, nodeHeight: 'medium-h', richText: write(['a\nb\nc\n\nd']) },
    { lines: ['a', '\n|b', '\n|c', '\n|…'] },
  ],
  [
    'a box that is narrower than its inset',
    { nodeWidth: 'user-w', width: 60, richText: write(['ab c']) },
    { lines: ['ab', 'c'] },
  ],
  [
    'long words that the box has room for',
    { richText: write(['Маркетинговая стратегия'], 'fontsize-26') },
    { lines: ['Маркетинговая', 'стратегия'] },
  ],
  [
    'a text without spaces',
    { ...small, richText: write(['こんにちは、世界！']) },
    { lines: ['こんにち', 'は、世界！'] },
  ],
  [
    'blanks that hold words together',
    { ...small, richText: write(['25\u00a0000\u00a0000\u00a0€', '東京都　大阪府　名古屋']) },
    { lines: ['25\u00a0000\u00a0000\u00a0€', '\n|東京都　大阪府', '名古屋'] },
  ],
  [
    'nothing but signs',
    { ...small, richText: write(['！'.repeat(10)]) },
    { lines: ['！！！！！', '！！！！！'] },
  ],
  ['markup', { richText: '<p>one</p>', text: 'one' }, { lines: [], textHeight: 0, height: 20 }],
  ['no rich text', { text: 'one two' }, { lines: ['one two'], textHeight: 22.4, height: 42.4 }],
  [
    'a central idea',
    { type: 'mainidea', nodeWidth: 'small-w', nodeHeight: 'small-h', richText: words },
    { lines: ['Hello world again'], height: 42 },
  ],
])('wraps the text of a box: %s', async (_, attributes, expected) => {
  expect(await measure(attributes)).toMatchObject(expected)
})

test('a word keeps its distance from the one before it, whatever styles they have', async () => {
  const richText = write(['Hello world and all of you'])
  richText.blocks[0]?.inlineStyleRanges.push({ offset: 0, length: 5, style: 'BOLD' })
  expect((await measure({ richText })).lines).toEqual(['Hello|  world and all of', 'you'])
})

test('a comma stays with the word before it, though that has another style', async () => {
  const richText = write(['customer with, website'], 'fontsize-26')
  richText.blocks[0]?.inlineStyleRanges.push({ offset: 9, length: 4, style: 'BOLD' })
  expect((await measure({ richText })).lines).toEqual(['customer |with|,', 'website'])
})

test('only the first line counts as 16 when its text is smaller', async () => {
  const measured = await measure({ ...small, richText: write(['Hello world again']) }, 12)
  expect(measured).toMatchObject({ lines: ['Hello world', 'again'], sizes: [16, 12] })
  expect(measured.textHeight).toBe(round((16 + 12) * 1.4 * 1.4))
})

test('a picture in the box takes room beside, above or below the text', async () => {
  const withPicture = (imageAlign: 'left' | 'top') =>
    measure(
      { richText: write(['Hello world']), nodeHeight: 'small-h', coverImage: { imageAlign } },
      16,
      {
        align: imageAlign,
        size: 140,
      },
    )
  expect(await withPicture('left')).toMatchObject({ lines: ['Hello', 'world'], height: 148 })
  expect(await withPicture('top')).toMatchObject({ lines: ['Hello world'], height: 190.4 })
})

test.each([
  ['Picture at the right, 25 000 each', 11, 2, ['Picture at |th|e right,', '25 000 each']],
  ['Picture for the new shop', 0, 7, ['Picture|  for the new', 'shop']],
  ['Picture of a red bike', 0, 7, ['Picture|  of a red bike']],
])(
  'a line of several styles takes all the room beside the picture, and no more: %s',
  async (text, offset, length, expected) => {
    const richText = write([text])
    richText.blocks[0]?.inlineStyleRanges.push({ offset, length, style: 'BOLD' })
    const picture = { align: 'right', size: 58 }
    const { lines } = await measure({ richText, coverImage: { imageAlign: 'right' } }, 16, picture)
    expect(lines).toEqual(expected)
  },
)

test('a label is the first paragraph in its own styles, or the plain text', async () => {
  const richText = write(['one', 'two'], 'BOLD', 'small', 'fontsize-20', 'large', 'darkblue')
  const client = await MapClient.start({
    a: { richText },
    markup: { text: 'plain', richText: '<p>plain</p>' },
    none: { text: 'plain', richText: null },
  })
  const getSpans = (id: string) => {
    const model = client.get(id)
    return processRichTextOrganic(
      client.entityManager,
      client.entityManager.getCollection('PAPER').models[0] as never,
      {
        model,
      },
    )
  }
  const fontFamily = 'OpenSans-Regular'
  const textProps = { fontFamily, fontWeight: 'bold', fontSize: 20, fill: 'rgb(31, 88, 178)' }
  expect(getSpans('a')).toEqual([{ text: 'one', textProps }])
  expect(processRichTextStyles(['small', 'large', 'center'])).toEqual({ fontSize: 18 })
  expect(warnings).not.toHaveBeenCalled()
  for (const id of ['markup', 'none']) {
    expect(getSpans(id)).toEqual([{ text: 'plain', textProps: { fontFamily } }])
  }
  expect(warnings.mock.calls).toEqual([
    ['TextUtils.ensureStyled: Text is not an object'],
    ['TextUtils.ensureStyled: Text is not an object'],
  ])
  await client.written()
})

test('a line is drawn without its breaks and its first double space', () => {
  const spans: TextSpan[] = ['\n', 'a  b  c', '\r\n'].map((text) => ({ text, textProps: {} }))
  expect(formatBranchText(spans)).toEqual([{ text: 'a b  c', textProps: {} }])
  expect(formatBranchText()).toEqual([])
})
