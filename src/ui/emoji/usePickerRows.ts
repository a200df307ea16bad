import { useMemo } from 'react'
import { buildRows, type EmojiRow } from './buildRows'
import { searchEmoji } from './emojiSet'
import { type EmojiSection, listSections } from './listSections'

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
  const sections = useMemo(() => listSections(recent.slice(0, perLine)), [recent, perLine])
  const all = useMemo(
    () =>
      buildRows(
        sections.map(({ emoji }) => emoji),
        perLine,
      ),
    [sections, perLine],
  )
  const rows = useMemo(
    () => (search ? buildRows([searchEmoji(search)], perLine) : all),
    [search, all, perLine],
  )
  return { sections, rows, findRow: (section) => all.findIndex((row) => row.section === section) }
}
