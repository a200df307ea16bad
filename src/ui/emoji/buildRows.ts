import type { EmojiEntry } from './emojiSet'

export interface EmojiRow {
  key: string
  /** The number of its section. */
  section: number
  emoji: EmojiEntry[]
}

/** Lines of emoji; each section begins on a line of its own. */
export function buildRows(sections: readonly EmojiEntry[][], perLine: number): EmojiRow[] {
  const rows: EmojiRow[] = []
  sections.forEach((emoji, section) => {
    for (let start = 0; start < emoji.length; start += perLine) {
      rows.push({ key: `${section}-${start}`, section, emoji: emoji.slice(start, start + perLine) })
    }
  })
  return rows
}
