import { createBlock, createContent } from './draftContent'
import type { DraftBlock, DraftContent, RteItem, StyleRange, TextRange } from './types'

const STORED_NAMES = new Map([
  ['bold', 'BOLD'],
  ['italic', 'ITALIC'],
  ['underline', 'UNDERLINE'],
])

/** Where each style lies, in the order in which the styles are first met. */
function getSpans(runs: readonly RteItem[]): Map<string, TextRange[]> {
  const spans = new Map<string, TextRange[]>()
  let offset = 0
  for (const { text, styles } of runs) {
    // A run that names a style twice would be stored with one range more at every save.
    for (const style of new Set(styles)) {
      const span = { offset, length: text.length }
      const known = spans.get(style)
      if (known) known.push(span)
      else spans.set(style, [span])
    }
    offset += text.length
  }
  return spans
}

/** The spans within the trimmed text, those that touch as one. */
function joinSpans(spans: TextRange[], trimmedStart: number, length: number): TextRange[] {
  const joined: TextRange[] = []
  for (const span of spans) {
    const start = Math.max(span.offset - trimmedStart, 0)
    const end = Math.min(span.offset - trimmedStart + span.length, length)
    if (end <= start) continue
    const open = joined.at(-1)
    if (open && open.offset + open.length === start) open.length = end - open.offset
    else joined.push({ offset: start, length: end - start })
  }
  return joined.length > 0 ? joined : [{ offset: 0, length: 0 }]
}

function writeBlock(runs: readonly RteItem[]): DraftBlock {
  const whole = runs.map(({ text }) => text).join('')
  const text = whole.trim()
  const trimmedStart = whole.length - whole.trimStart().length
  const ranges: StyleRange[] = []
  for (const [name, spans] of getSpans(runs)) {
    const style = STORED_NAMES.get(name) ?? name
    for (const span of joinSpans(spans, trimmedStart, text.length)) ranges.push({ ...span, style })
  }
  return createBlock(text, ranges)
}

export const rteToDraftBlock = (runs: readonly RteItem[]): DraftContent =>
  createContent([writeBlock(runs)])

/** Takes the runs of each line, without the line breaks. */
export const rteToDraft = (lines: readonly (readonly RteItem[])[]): DraftContent =>
  createContent(lines.map(writeBlock))

/** The text of something new, in the size that new texts have. */
export function textToDraft(text = ''): DraftContent {
  const whole = { offset: 0, length: text.length }
  const ranges = ['fontsize-36', 'normal'].map((style) => ({ ...whole, style }))
  return createContent([createBlock(text, ranges)])
}
