import { createBlock, createContent } from '../richText/draftContent'
import type { DraftContent } from '../richText/types'
import { mergeContent } from './mergeContent'
import { mergeHtml } from './mergeHtml'

/** "a b" are two paragraphs. */
const write = (words: string) =>
  words
    .split(' ')
    .filter(Boolean)
    .map((word) => `<p>${word}</p>`)
    .join('')

test.each<[what: string, begun: string, theirs: string, mine: string, expected: string]>([
  ['both add at the end', 'a b', 'a b c', 'a b d', 'a b c d'],
  ['both add, in different places', 'a b', 'x a b', 'a b y', 'x a b y'],
  ['both add the same, and one of them more', 'a', 'a b', 'a b c', 'a b c'],
  ['both begin', '', 'a b', 'c d', 'a b c d'],
  ['both add the same in different places', 'a b', 'a x b', 'a b y x', 'a x b y'],
  ['both change one line', 'a b c', 'a b1 c', 'a b2 c', 'a b1 b2 c'],
  ['both change two lines', 'a b', 'a1 b1', 'a2 b2', 'a1 a2 b1 b2'],
  ['each changes another line', 'a b', 'a1 b', 'a b2', 'a1 b2'],
  ['both write all anew', 'a', 'b c', 'd e', 'b c d e'],
  ['I delete what they leave alone', 'a b c', 'a b c d', 'a c', 'a c d'],
  ['they delete what I leave alone', 'a b c', 'a c', 'a b c d', 'a c d'],
  ['I delete what they change', 'a b', 'a b1', 'a', 'a b1'],
  ['they delete all, of which I change a line', 'a b', '', 'a b1', 'b1'],
  ['they move what I change', 'a b c', 'b c a', 'a1 b c', 'a1 b c a'],
  [
    'the same line stands there often',
    'a - b - c',
    'a - b - c - d',
    'a - b1 - c',
    'a - b1 - c - d',
  ],
])('%s', (_, begun, theirs, mine, expected) => {
  const texts = { begun: write(begun), theirs: write(theirs), mine: write(mine) }
  const merged = mergeHtml(texts)
  expect(merged).toBe(write(expected))
  // Whoever hears late that their text has arrived merges again.
  expect(mergeHtml({ ...texts, theirs: merged })).toBe(merged)
  expect(mergeHtml({ ...texts, mine: merged })).toBe(merged)
})

test.each<[what: string, begun: string, theirs: string, mine: string, expected: string]>([
  [
    'items of a list',
    '<ul><li>a</li></ul><p>e</p>',
    '<ul><li>a</li><li>b</li></ul><p>e</p>',
    '<ul><li>a</li><li>c</li></ul><p>e</p>',
    '<ul><li>a</li><li>b</li><li>c</li></ul><p>e</p>',
  ],
  [
    'a list below another one',
    '<ol><li>a</li></ol><ol><li>b</li></ol>',
    '<ol><li>a</li></ol><ol><li>b</li><li>c</li></ol>',
    '<ol><li>a</li><li>d</li></ol><ol><li>b</li></ol>',
    '<ol><li>a</li><li>d</li></ol><ol><li>b</li><li>c</li></ol>',
  ],
  [
    'a list in a list',
    '<ul><li>a<ul><li>b</li></ul></li></ul>',
    '<ul><li>a<ul><li>b</li><li>c</li></ul></li></ul>',
    '<ul><li>a<ul><li>b</li></ul></li><li>d</li></ul>',
    '<ul><li>a<ul><li>b</li><li>c</li></ul></li><li>d</li></ul>',
  ],
  [
    'rows of a table',
    '<table><tbody><tr><td>a</td></tr></tbody></table>',
    '<table><tbody><tr><td>a</td></tr><tr><td><p>b</p><p>c</p></td></tr></tbody></table>',
    '<table><tbody><tr><td>a</td></tr><tr><td>d</td></tr></tbody></table>',
    '<table><tbody><tr><td>a</td></tr><tr><td><p>b</p><p>c</p></td></tr><tr><td>d</td></tr></tbody></table>',
  ],
  [
    'empty ones between what each has added',
    '<p>a</p>',
    '<p>a</p><p>b</p><p><br></p><p>c</p>',
    '<p>a</p><p>d</p><p><br></p><p>e</p>',
    '<p>a</p><p>b</p><p><br></p><p>c</p><p>d</p><p><br></p><p>e</p>',
  ],
  ['line breaks', 'a<br><br>b', 'a<br><br>b<br>c', 'x<br>a<br><br>b', 'x<br>a<br><br>b<br>c'],
  [
    'line breaks in a paragraph',
    '<p>a<br>b</p><p>c</p>',
    '<p>a<br>b<br>d</p><p>c</p>',
    '<p>a1<br>b</p><p>c</p>',
    '<p>a1<br>b<br>d</p><p>c</p>',
  ],
  [
    'paragraphs in what is no block, with signs that are no tags',
    '<b id="x>y"><p>1 &lt; 2</p></b>',
    '<b id="x>y"><p>1 &lt; 2</p><p>a < b</p></b>',
    '<b id="x>y"><p>1 &lt; 2</p><p>c</p></b>',
    '<b id="x>y"><p>1 &lt; 2</p><p>a < b</p><p>c</p></b>',
  ],
  [
    'tags that nobody opened or closed',
    '<p>a',
    '<p>a</div>b',
    '<p>a</p>c</p>',
    '<p>a</div>b<p>a</p>c</p>',
  ],
])('of HTML, %s are lines', (_, begun, theirs, mine, expected) => {
  expect(mergeHtml({ begun, theirs, mine })).toBe(expected)
})

test.each([
  ['<p>Café</p>', '<p>Caf&eacute;</p>'],
  ['<p>10 %</p>', '<p>10&nbsp;%</p>'],
  ['<p>a <b>b</b> <i>c</i></p>', '<p>a <strong>b</strong> <em>c</em></p>'],
  ['<ul><li><strike>a</strike> &amp; b</li></ul>', '<ul><li><del>a</del> &#38; b</li></ul>'],
])('who only writes %s as %s has not changed it', (line, rewritten) => {
  const end = '<p>&lt;u>end&lt;/u></p>'
  const theirs = `${rewritten}<p>their end</p>`
  const changed = '<p>my line</p>'
  expect(mergeHtml({ begun: line + end, theirs, mine: changed + end })).toBe(
    `${changed}<p>their end</p>`,
  )
  // Looks are another matter. Tags that one reads are none.
  const underlined = '<p><u>end</u></p>'
  expect(mergeHtml({ begun: line + end, theirs, mine: line + underlined })).toBe(
    `${theirs}${underlined}`,
  )
})

test('however often both write in long notes, each line stands there once', () => {
  const lines = Array.from({ length: 5000 }, (_, line) => `<p>${line % 4 ? line : ''}</p>`)
  let text = lines.join('')
  const started = performance.now()
  for (let round = 0; round < 5; round += 1) {
    const theirs = `${text}<p>their ${round}</p>`
    const mine = `<p>my first ${round}</p>${text}<p>my last ${round}</p>`
    text = mergeHtml({ begun: text, theirs, mine })
  }
  expect(text.match(/<p>/g)).toHaveLength(lines.length + 15)
  // It takes some 30 ms a round, and would take minutes if each line were compared with each.
  expect(performance.now() - started).toBeLessThan(5000)
})

/** Lines as "words style style". */
const style = (...lines: string[]): DraftContent =>
  createContent(
    lines.map((line) => {
      const [text = '', ...styles] = line.split(' ')
      return createBlock(
        text,
        styles.map((name) => ({ offset: 0, length: text.length, style: name })),
      )
    }),
  )

const read = ({ blocks }: DraftContent) =>
  blocks.map(({ text, inlineStyleRanges }) =>
    [text, ...(inlineStyleRanges ?? []).map((range) => range.style)].join(' '),
  )

test.each<[what: string, begun: string[], theirs: string[], mine: string[], expected: string[]]>([
  [
    'one changes the words, the other the look',
    ['a', 'b'],
    ['a', 'b BOLD'],
    ['a1', 'b'],
    ['a1', 'b BOLD'],
  ],
  ['both change the look', ['a', 'b'], ['a red', 'b'], ['a blue', 'b'], ['a blue', 'b']],
  [
    'an editor adds the alignment',
    ['a', 'b'],
    ['a red', 'b'],
    ['a center', 'b center', 'c center'],
    ['a red', 'b', 'c center'],
  ],
  [
    'the look of the whole is changed',
    ['a big'],
    ['a big', 'b big'],
    ['a small', 'c small'],
    ['a small', 'b small', 'c small'],
  ],
  ['nothing is left', ['a', 'b'], ['a'], ['b'], ['']],
  ['nothing was there', [''], ['a'], ['b'], ['a', 'b']],
])('of styled text, %s', (_, begun, theirs, mine, expected) => {
  const merged = mergeContent({
    begun: style(...begun),
    theirs: style(...theirs),
    mine: style(...mine),
  })
  expect(read(merged)).toEqual(expected)
})
