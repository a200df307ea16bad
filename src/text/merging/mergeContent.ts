import { createBlock, getStyleRanges, styleBlock } from '../richText/draftContent'
import type { DraftBlock, DraftContent, StyleRange } from '../richText/types'
import { mergeLines, type Versions } from './mergeLines'

/** An empty text has one paragraph, too. */
const getLines = ({ blocks }: DraftContent): readonly DraftBlock[] =>
  blocks.some(({ text }) => text) ? blocks : []

/** Editors add the alignment by themselves. */
const isAlignment = ({ style }: StyleRange): boolean => /^(left|center|right)$/.test(style)

const getStyles = (block: DraftBlock): StyleRange[] =>
  getStyleRanges(block).filter((range) => !isAlignment(range))

/** The same for all lines that look alike. */
const getLook = (block: DraftBlock): string =>
  getStyles(block)
    .map(({ offset, length, style }) => `${style} ${offset} ${length}`)
    .sort()
    .join()

/** Whoever has changed the look last decides on it. */
const chooseLook = ({ begun, theirs, mine }: Versions<DraftBlock>): DraftBlock =>
  getLook(mine) === getLook(begun) ? theirs : mine

export function mergeContent(versions: Versions<DraftContent>): DraftContent {
  const begun = getLines(versions.begun)
  const theirs = getLines(versions.theirs)
  const mine = getLines(versions.mine)
  const merged = mergeLines({ begun, theirs, mine }, ({ text }) => text.trim(), chooseLook)
  const [before, their, my] = [begun, theirs, mine].map(getCommonStyles)
  const styles = my?.join() === before?.join() ? their : my
  // A text that looked the same throughout in all hands goes on doing so.
  const blocks =
    before && their && my && styles ? merged.map((line) => restyle(line, styles)) : merged
  return { ...versions.theirs, blocks: blocks.length > 0 ? blocks : [createBlock('', [])] }
}

/** The styles that each line has from its beginning to its end, if there are no others. */
function getCommonStyles(lines: readonly DraftBlock[]): string[] | undefined {
  const written = lines.filter(({ text }) => text)
  const looks = written.map((line) => {
    const styles = getStyles(line)
    const isWhole = styles.every(({ length }) => length === line.text.length)
    return isWhole ? styles.map(({ style }) => style) : undefined
  })
  return new Set(looks.map((styles) => styles?.join())).size === 1 ? looks[0] : undefined
}

const restyle = (line: DraftBlock, styles: readonly string[]): DraftBlock => ({
  ...line,
  inlineStyleRanges: [
    ...getStyleRanges(line).filter(isAlignment),
    ...styles.map((style) => styleBlock(line, style)),
  ],
})
