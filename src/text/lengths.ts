/** Of a line that is drawn, in letters. */
const LONGEST_LINE = 1000

/** Of what people write. More is stored and edited, but nobody reads it in a line, a bubble or a note. */
const LONGEST_TEXT = 50_000

function cut(text: string, longest: number): string {
  if (text.length <= longest) return text
  // A character of two units isn't cut in half.
  return `${text.slice(0, longest).replace(/[\ud800-\udbff]$/, '')}…`
}

/** The beginning of a text, as it is drawn in a line or two. */
export const cutLine = (text: string): string => cut(text, LONGEST_LINE)

/** A text or its markup, as it is drawn: never in an editor, which would store it so. */
export const cutText = (text: string): string => cut(text, LONGEST_TEXT)
