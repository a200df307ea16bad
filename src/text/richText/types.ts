/*
 * Styled text in its two forms. Offsets and lengths count UTF-16 units in both.
 */

/** A stretch of text whose styles are the same throughout; what is drawn, measured and edited. */
export type RteItem = {
  /** Tells the runs of one list apart; never stored. */
  key: string
  text: string
  /** In the order in which they were added, and in lower case. */
  styles: string[]
}

/** Styled text as it is stored and sent: a block for each paragraph. */
export type DraftContent = { blocks: DraftBlock[]; entityMap: Record<string, unknown> }

export type DraftBlock = {
  key: string
  text: string
  type: string
  depth: number
  inlineStyleRanges?: StyleRange[] | null
  /** Where some stored texts have their ranges instead. */
  inlineStyleRanged?: StyleRange[] | null
  entityRanges: TextRange[]
  data: Record<string, unknown>
}

export type TextRange = { offset: number; length: number }

export type StyleRange = TextRange & { style: string }
