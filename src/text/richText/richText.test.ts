import { draftBlockToRte, draftToRte } from './draftToRte'
import { getInitialRichText } from './getInitialRichText'
import { rteToDraft, rteToDraftBlock, textToDraft } from './rteToDraft'
import type { DraftContent, RteItem, StyleRange } from './types'

type Range = [offset: number, length: number, style: string]

const toRanges = (ranges: Range[]): StyleRange[] =>
  ranges.map(([offset, length, style]) => ({ offset, length, style }))

const draft = (...blocks: [text: string, ...ranges: Range[]][]) => ({
  blocks: blocks.map(([text, ...ranges]) => ({ text, inlineStyleRanges: toRanges(ranges) })),
})

const runs = (...list: [text: string, ...styles: string[]][]): RteItem[] =>
  list.map(([text, ...styles], index) => ({ key: `${index}`, text, styles }))

const show = (items: RteItem[]) => items.map(({ text, styles }) => [text, ...styles])

const showBlocks = ({ blocks }: DraftContent) =>
  blocks.map(({ text, inlineStyleRanges }) => [
    text,
    ...(inlineStyleRanges ?? []).map(({ offset, length, style }) => [offset, length, style]),
  ])

test.each([
  ['no content', null, [['text']]],
  ['no blocks', {}, []],
  ['markup', '<p>text</p>', []],
  [
    'overlapping styles',
    draft(['abc', [0, 2, 'BOLD'], [1, 2, 'ITALIC']]),
    [
      ['a', 'center', 'bold'],
      ['b', 'center', 'bold', 'italic'],
      ['c', 'center', 'italic'],
    ],
  ],
  ['an empty block', draft(['ab'], ['']), [['ab', 'center'], ['\n', 'center'], ['']]],
  [
    'two alignments: only the last run gives one up',
    draft(['abc', [0, 3, 'left'], [0, 1, 'BOLD']]),
    [
      ['a', 'center', 'left', 'bold'],
      ['bc', 'center'],
    ],
  ],
  [
    'a range that leaves the block, and one without a style',
    draft(['ab', [1, 9, 'fontfamily-Open Sans'], [0, 2, '']]),
    [
      ['a', 'center'],
      ['b', 'center', 'fontfamily-open sans'],
    ],
  ],
  [
    'thousands of ranges for the same letters',
    draft(['ab', ...Array.from({ length: 5000 }, (): Range => [0, 2, 'BOLD'])]),
    [['ab', 'center', 'bold', 'bold']],
  ],
  [
    'ranges under their older name',
    { blocks: [{ text: 'a', inlineStyleRanged: toRanges([[0, 1, 'red']]) }] },
    [['a', 'center', 'red']],
  ],
])('stored text is read as runs: %s', (_, content, expected) => {
  expect(show(draftToRte(content, 'text', 'center'))).toEqual(expected)
})

test('a label is the first paragraph', () => {
  expect(show(draftBlockToRte(draft(['ab', [0, 1, 'BOLD']], ['cd'])))).toEqual([
    ['a', 'bold'],
    ['b'],
  ])
  expect([draftBlockToRte(null), draftBlockToRte({ blocks: [] }, 'text')]).toEqual([[], []])
})

test.each([
  [
    'touching spans are one',
    runs(['ab ', 'bold'], ['cdefg  ', 'bold']),
    ['ab cdefg', [0, 8, 'BOLD']],
  ],
  ['trimming shifts them', runs(['  ab'], ['cd', 'red']), ['abcd', [2, 2, 'red']]],
  [
    'a gap keeps them apart',
    runs(['ab', 'bold', 'red'], ['c', 'red'], ['de', 'bold']),
    ['abcde', [0, 2, 'BOLD'], [3, 2, 'BOLD'], [0, 3, 'red']],
  ],
  [
    'white space leaves nothing',
    runs([' \n', 'bold'], ['\u00A0', 'red']),
    ['', [0, 0, 'BOLD'], [0, 0, 'red']],
  ],
])('runs are stored as a block: %s', (_, items, expected) => {
  expect(showBlocks(rteToDraftBlock(items))).toEqual([expected])
})

test('a text that is opened and saved again and again stays the same', () => {
  let content = rteToDraft([runs(['a'], ['b', 'bold', 'center']), runs(['c', 'center'])])
  const save = () => {
    const lines: RteItem[][] = [[]]
    for (const run of draftToRte(content, '', 'center')) {
      if (run.text === '\n') lines.push([])
      else lines.at(-1)?.push(run)
    }
    content = rteToDraft(lines)
    return showBlocks(content)
  }
  const first = save()
  expect(first).toEqual([
    ['ab', [0, 2, 'center'], [1, 1, 'BOLD']],
    ['c', [0, 1, 'center']],
  ])
  for (let round = 0; round < 5; round++) expect(save()).toEqual(first)
})

test('new texts', () => {
  const inlineStyleRanges = toRanges([
    [0, 8, 'fontsize-36'],
    [0, 8, 'normal'],
  ])
  const block = { text: 'New Note', type: 'unstyled', depth: 0, inlineStyleRanges }
  expect(textToDraft('New Note')).toEqual({
    blocks: [{ ...block, key: expect.stringMatching(/./), entityRanges: [], data: {} }],
    entityMap: {},
  })
  expect(showBlocks(getInitialRichText({ getText: () => 'idea' }))).toEqual([['idea']])
  expect(rteToDraft([])).toEqual({ blocks: [], entityMap: {} })
})
