import { isSameList } from '../../basics/isSameList'
import { createKey } from '../../text/richText/draftContent'
import { RICH_TEXT_COLOURS } from '../../text/richText/richTextColours'
import type { RteItem } from '../../text/richText/types'
import { isFontSize } from './fontSizes'

/** One list of style names for each UTF-16 unit of a text. The lists are shared, never changed. */
export type StyleLists = readonly (readonly string[])[]

/** Of each of these groups a unit keeps only what was applied last. */
const GROUPS = [isFontSize, (name: string) => Object.hasOwn(RICH_TEXT_COLOURS, name)]

export const getText = (items: readonly RteItem[]): string => items.map(({ text }) => text).join('')

/**
 * Stored texts may name several sizes or colours for a letter, of which the last one is drawn. Stored again, they
 * may come in another order, so only that one stays. Some name a style thousands of times, which is looked at once.
 */
function keepDrawn(styles: readonly string[]): readonly string[] {
  const distinct = [...new Set(styles.toReversed())].reverse()
  const drawn = distinct.reduce<readonly string[]>((kept, name) => addStyles(kept, [name]), [])
  // The same list as before needn't be drawn again.
  return drawn.length === styles.length ? styles : drawn
}

export const getStyleLists = (items: readonly RteItem[]): StyleLists =>
  items.flatMap(({ text, styles }) => repeat(keepDrawn(styles), text.length))

export const repeat = (styles: readonly string[], length: number): StyleLists =>
  Array.from({ length }, () => styles)

export function addStyles(list: readonly string[], names: readonly string[]): readonly string[] {
  const replaced = GROUPS.filter((isInGroup) => names.some(isInGroup))
  const kept = list.filter((name) => !replaced.some((isInGroup) => isInGroup(name)))
  return [...new Set([...kept, ...names])]
}

export const removeStyles = (
  list: readonly string[],
  names: readonly string[],
): readonly string[] => list.filter((name) => !names.includes(name))

/** The runs of a part of the text. They share the lists of its units: so those that nobody edits look unchanged. */
export function getRuns(text: string, styles: StyleLists, start = 0, end = text.length): RteItem[] {
  const runs: RteItem[] = []
  for (let unit = start; unit < end; unit++) {
    const list = styles[unit] ?? []
    const open = runs.at(-1)
    if (open && isSameList(open.styles, list)) open.text += text[unit]
    else runs.push({ key: createKey(), text: text[unit] ?? '', styles: list })
  }
  return runs
}

/** The runs of each line, without the white space around the whole text. */
export function getLines(text: string, styles: StyleLists): RteItem[][] {
  let start = text.length - text.trimStart().length
  return text
    .trim()
    .split('\n')
    .map((line) => {
      const end = start + line.length
      const runs = getRuns(text, styles, start, line.endsWith('\r') ? end - 1 : end)
      start = end + 1
      return runs
    })
}
