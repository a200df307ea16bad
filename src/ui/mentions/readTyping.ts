export type TriggerLocation = 'new-word-only' | 'anywhere'

export interface Typing {
  text: string
  previousText: string
  /** Where the cursor, or the end of the selection, stood when the field last told. */
  selectionEnd: number
}

/**
 * Where the cursor stands after a change. Fields tell of a changed text before they tell of the
 * selection that follows from it.
 */
export function findCursor({ text, previousText, selectionEnd }: Typing): number {
  const grown = text.length - previousText.length
  const isPlace = (cursor: number) =>
    cursor >= 0 &&
    cursor <= text.length &&
    text.slice(cursor) === previousText.slice(Math.max(0, cursor - grown))
  const place = [selectionEnd + grown, selectionEnd].find(isPlace)
  // A text that the app put in moves the cursor without a word.
  return place ?? text.length - countCommonEnd(text, previousText)
}

function countCommonEnd(text: string, other: string): number {
  let count = 0
  while (count < Math.min(text.length, other.length) && text.at(-1 - count) === other.at(-1 - count))
    count += 1
  return count
}

/** The name that is being typed, with the character that began it. */
export function findKeyword(
  textToCursor: string,
  trigger: string,
  location: TriggerLocation | undefined,
): string | null {
  const start = trigger.replace(/[$()*+./?[\\\]^{|}-]/g, '\\$&')
  const boundary = location === 'new-word-only' ? '\\B' : ''
  const matches = textToCursor.match(new RegExp(`${boundary}${start}[a-z0-9_-]*`, 'gi'))
  return matches?.at(-1) ?? null
}
