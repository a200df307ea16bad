/** A part of a text; `end` is the first place after it. */
interface Range {
  start: number
  end: number
}

/** The words of a search, each once, in small letters. Japanese keyboards write wide blanks. */
export const getSearchTermsFromQuery = (query: string): string[] => [
  ...new Set(
    query
      .toLowerCase()
      .split(/[ \u3000]/)
      .filter((word) => word.trim() !== ''),
  ),
]

/** Joins ranges that overlap or touch. */
export function mergeRanges(ranges: readonly Range[]): Range[] {
  const merged: Range[] = []
  for (const { start, end } of [...ranges].sort((a, b) => a.start - b.start)) {
    const last = merged.at(-1)
    if (last && start <= last.end) last.end = Math.max(last.end, end)
    else merged.push({ start, end })
  }
  return merged
}

function findAll(text: string, word: string): Range[] {
  const found: Range[] = []
  for (let start = text.indexOf(word); start >= 0; start = text.indexOf(word, start + 1)) {
    found.push({ start, end: start + word.length })
  }
  return found
}

/** Where the words of a search stand in a text, in its order. */
export function findMatches(text: string, query: string): Range[] {
  const lowerCase = text.toLowerCase()
  const ranges = getSearchTermsFromQuery(query).flatMap((word) => findAll(lowerCase, word))
  // A few letters grow: "İ" has two units in small letters.
  const isSameLength = lowerCase.length === text.length
  return mergeRanges(isSameLength ? ranges : toOriginalPlaces(text, ranges))
}

function toOriginalPlaces(text: string, ranges: readonly Range[]): Range[] {
  /** The letter of the text that each unit of the small letters belongs to. */
  const letters: Range[] = []
  let start = 0
  for (const letter of text) {
    const range = { start, end: start + letter.length }
    letters.push(...Array.from({ length: letter.toLowerCase().length }, () => range))
    start = range.end
  }
  return ranges.map((range) => ({
    start: letters[range.start]?.start ?? 0,
    end: letters[range.end - 1]?.end ?? text.length,
  }))
}
