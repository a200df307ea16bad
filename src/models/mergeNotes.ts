/** Stands between the texts of two people. */
const LINE = '<hr>'

/** Whether all of a text stands in the notes, and not just its letters inside of another word. */
function holds(notes: string, text: string): boolean {
  if (!text) return true
  for (let at = notes.indexOf(text); at >= 0; at = notes.indexOf(text, at + 1)) {
    const before = notes.slice(0, at)
    const after = notes.slice(at + text.length)
    const begins = !before || before.endsWith('>') || text.startsWith('<')
    if (begins && (!after || after.startsWith('<') || text.endsWith('>'))) return true
  }
  return false
}

/**
 * The notes once somebody saves theirs over what stands there now. `begun` is what they had before them when
 * they began: if others have changed that meanwhile, the new text goes below theirs.
 */
export function mergeNotes(theirs: string, mine: string, begun: string): string {
  if (theirs === begun || holds(mine, theirs)) return mine
  if (mine === begun || holds(theirs, mine)) return theirs
  // What they have put above the text that is being changed stays there.
  if (begun && theirs.endsWith(LINE + begun)) return theirs.slice(0, -begun.length) + mine
  // What was put below an earlier text of theirs goes below the later one.
  const earlier = begun + LINE
  return theirs + LINE + (begun && mine.startsWith(earlier) ? mine.slice(earlier.length) : mine)
}
