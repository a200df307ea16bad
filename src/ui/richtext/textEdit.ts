import { repeat, type StyleLists } from './styleLists'

export interface TextSelection {
  start: number
  end: number
}

/** Where the user types, and the styles that the typed text takes. */
export interface Cursor extends TextSelection {
  styles: readonly string[]
}

interface TextEdit {
  start: number
  removed: number
  inserted: number
}

/** What typing or deleting at a cursor does to a text that grows by so much. */
function guessEdit({ start, end }: TextSelection, growth: number): TextEdit {
  if (end > start) return { start, removed: end - start, inserted: growth + end - start }
  if (growth > 0) return { start, removed: 0, inserted: growth }
  return { start: start + growth, removed: -growth, inserted: 0 }
}

const explains = (edit: TextEdit, before: string, after: string): boolean =>
  edit.start >= 0 &&
  edit.inserted >= 0 &&
  edit.start + edit.removed <= before.length &&
  before.slice(0, edit.start) === after.slice(0, edit.start) &&
  before.slice(edit.start + edit.removed) === after.slice(edit.start + edit.inserted)

/** What lies between the beginning and the end that both texts share. */
function compareTexts(before: string, after: string): TextEdit {
  const shorter = Math.min(before.length, after.length)
  let start = 0
  while (start < shorter && before[start] === after[start]) start++
  let end = 0
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++
  return { start, removed: before.length - start - end, inserted: after.length - start - end }
}

/**
 * The style lists after an edit, as many as the new text has units. The first cursor that explains
 * the edit gives its styles: some fields report where the cursor goes before they report the text.
 * What no cursor explains, a corrected word or a finished composition, keeps the styles that it had.
 */
export function editStyles(
  styles: StyleLists,
  before: string,
  after: string,
  cursors: readonly Cursor[],
): StyleLists {
  for (const cursor of cursors) {
    const edit = guessEdit(cursor, after.length - before.length)
    if (explains(edit, before, after)) {
      return replaceLists(styles, edit, repeat(cursor.styles, edit.inserted))
    }
  }
  const edit = compareTexts(before, after)
  const kept = styles.slice(edit.start, edit.start + Math.min(edit.removed, edit.inserted))
  const beside = kept.at(-1) ?? styles[edit.start - 1] ?? cursors[0]?.styles ?? []
  const added = repeat(beside, edit.inserted - kept.length)
  return replaceLists(styles, edit, [...kept, ...added])
}

const replaceLists = (
  styles: StyleLists,
  { start, removed }: TextEdit,
  lists: StyleLists,
): StyleLists => [...styles.slice(0, start), ...lists, ...styles.slice(start + removed)]
