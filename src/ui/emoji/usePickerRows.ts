import { useMemo } from 'react'
import { buildRows, type EmojiRow } from './buildRows'
import { searchEmoji } from './emojiSet'
import { type EmojiSection, listSections } from './listSections'
import { useEmojiWords } from './useEmojiWords'

interface PickerRows {
  sections: EmojiSection[]
  /** What was found, or without a search all there is. */
  rows: EmojiRow[]
  /** The first line of a section, where nothing is searched for. */
  findRow: (section: number) => number
}

/** The lines that the picker shows for a search. */
export function usePickerRows(
  recent: readonly string[],
  search: string,
  perLine: number,
): PickerRows {
  const words = useEmojiWords()
  const sections = useMemo(
    () => listSections(recent.slice(0, perLine), words),
    [recent, perLine, words],
  )
  const all = useMemo(
    () =>
      buildRows(
        sections.map(({ emoji }) => emoji),
        perLine,
      ),
    [sections, perLine],
  )
  const rows = useMemo(
    () => (search ? buildRows([searchEmoji(search, words)], perLine) : all),
    [search, all, perLine, words],
  )
  return { sections, rows, findRow: (section) => all.findIndex((row) => row.section === section) }
}
