import {
  anything,
  either,
  listOf,
  mapOf,
  number,
  optional,
  or,
  orNull,
  record,
  text,
  type ValueOf,
  word,
} from '../../basics/kinds'

/*
 * Styled text in its two forms. Offsets and lengths count UTF-16 units in both.
 */

/** A stretch of text whose styles are the same throughout; what is drawn, measured and edited. */
export type RteItem = {
  /** Tells the runs of one list apart; never stored. */
  key: string
  text: string
  /** In the order in which they were added, and in lower case. */
  styles: readonly string[]
}

const textRange = { offset: number, length: number }
const styleRange = record({ ...textRange, style: text })

const block = record({
  key: text,
  text,
  type: or(word, 'unstyled'),
  depth: or(number, 0),
  inlineStyleRanges: optional(orNull(listOf(styleRange))),
  /** Where some stored texts have their ranges instead. */
  inlineStyleRanged: optional(orNull(listOf(styleRange))),
  entityRanges: listOf(record(textRange)),
  data: mapOf(anything),
})

const draftContent = record({ blocks: listOf(block), entityMap: mapOf(anything) })

/** Styled text as it is stored and sent: a block for each paragraph. */
export type DraftContent = ValueOf<typeof draftContent>
export type DraftBlock = ValueOf<typeof block>
export type TextRange = { offset: number; length: number }
export type StyleRange = ValueOf<typeof styleRange>

/** Stored text may also be markup. */
export const richText = either<unknown, unknown>(text, draftContent)
