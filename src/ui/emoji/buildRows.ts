import { chunk } from '../../basics/chunk'
import type { EmojiEntry } from './emojiSet'

export interface EmojiRow {
  key: string
  /** The number of its section. */
  section: number
  emoji: EmojiEntry[]
}

/** Lines of emoji; each section begins on a line of its own. */
export const buildRows = (sections: readonly EmojiEntry[][], perLine: number): EmojiRow[] =>
  sections.flatMap((all, section) =>
    chunk(all, perLine).map((emoji, line) => ({ key: `${section}-${line}`, section, emoji })),
  )
