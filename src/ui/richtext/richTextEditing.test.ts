import { createBlock, createContent } from '../../text/richText/draftContent'
import { draftToRte } from '../../text/richText/draftToRte'
import { rteToDraft } from '../../text/richText/rteToDraft'
import type { RteItem } from '../../text/richText/types'
import { changeStyles } from './changeStyles'
import { getRunStyle } from './runStyle'
import { getLines, getRuns, getStyleLists, getText } from './styleLists'
import { type Cursor, editStyles } from './textEdit'

const runs = (...list: [text: string, ...styles: string[]][]): RteItem[] =>
  list.map(([text, ...styles]) => ({ key: '', text, styles }))

const show = (items: RteItem[]) => items.map(({ text, styles }) => [text, ...styles])

const cursor = (start: number, end: number, ...styles: string[]): Cursor => ({ start, end, styles })

const text = runs(['one', 'bold'], [' two'])

test.each<[string, string, Cursor[], string[][]]>([
  ['at the end of a run', 'one! two', [cursor(3, 3, 'bold')], [['one!', 'bold'], [' two']]],
  [
    'with a style switched on',
    'one two!',
    [cursor(7, 7, 'red')],
    [['one', 'bold'], [' two'], ['!', 'red']],
  ],
  ['over a selection', 'o! two', [cursor(1, 3, 'red')], [['o', 'bold'], ['!', 'red'], [' two']]],
  ['deleting before the cursor', 'on two', [cursor(3, 3, 'bold')], [['on', 'bold'], [' two']]],
  ['deleting after the cursor', 'onetwo', [cursor(3, 3, 'bold')], [['one', 'bold'], ['two']]],
  [
    'where the field has moved the cursor before',
    'one! two',
    [cursor(4, 4), cursor(3, 3, 'bold')],
    [['one!', 'bold'], [' two']],
  ],
  ['a corrected word', 'once two', [cursor(7, 7)], [['once', 'bold'], [' two']]],
  ['a composition that gets shorter', '一 two', [cursor(3, 3, 'bold')], [['一', 'bold'], [' two']]],
])('typing keeps the styles in step: %s', (_, after, cursors, expected) => {
  const styles = editStyles(getStyleLists(text), getText(text), after, cursors)
  expect(styles).toHaveLength(after.length)
  expect(show(getRuns(after, styles))).toEqual(expected)
})

test('the bar changes what is selected, or what is typed next', () => {
  const items = runs(['ab', 'red', 'fontsize-29'], ['c', 'red'])
  const change = (at: Cursor, what: Parameters<typeof changeStyles>[2]) => {
    const { styles, stylesAtCursor } = changeStyles(getStyleLists(items), at, what)
    return [show(getRuns('abc', styles)), stylesAtCursor]
  }
  expect(change(cursor(1, 3, 'red'), { applyToSelection: ['blue', 'fontsize-24'] })).toEqual([
    [
      ['a', 'red', 'fontsize-29'],
      ['bc', 'blue', 'fontsize-24'],
    ],
    ['blue', 'fontsize-24'],
  ])
  expect(change(cursor(3, 3, 'red'), { applyToSelection: ['bold'] })).toEqual([
    show(items),
    ['red', 'bold'],
  ])
  expect(change(cursor(3, 3, 'red'), { clearAllFormatting: true })).toEqual([[['abc']], ['red']])
  expect(change(cursor(0, 1), { removeFromAll: ['red', 'fontsize-29'] })).toEqual([[['abc']], []])
})

test('lines leave out the white space around the text and keep their own styles', () => {
  const items = runs(['  '], ['ab', 'red'], ['\r\n\n'], ['c'], ['d \n', 'bold'])
  const lines = getLines(getText(items), getStyleLists(items))
  expect(lines.map(show)).toEqual([[['ab', 'red']], [], [['c'], ['d', 'bold']]])
  expect(getLines('', [])).toEqual([[]])
})

test('of sizes that a run names again and again, the last one is drawn', () => {
  const styles = ['fontsize-12', 'fontsize-30', 'bold', 'fontsize-12']
  expect(getRunStyle(styles, {})).toEqual({ fontSize: 12, fontWeight: 'bold' })
})

test('a letter for which several sizes are stored keeps the one that is drawn when its text is edited', () => {
  const sizes = [
    { offset: 1, length: 1, style: 'fontsize-30' },
    { offset: 0, length: 2, style: 'fontsize-12' },
  ]
  const items = draftToRte(createContent([createBlock('ab', sizes)]))
  const stored = rteToDraft(getLines('ab', getStyleLists(items)))
  expect(show(draftToRte(stored))).toEqual([['ab', 'fontsize-12']])
})
