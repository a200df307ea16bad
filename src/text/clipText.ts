const LINE_BREAK = /[\n\r\u2028\u2029]/

/** A text that is longer than the limit ends there, or at its first line break, with an ellipsis. */
export function clipText(text: string, maxLength?: number): string {
  if (maxLength === undefined || text.length <= maxLength) return text
  // A character takes one unit of the text or two; none is cut in half.
  const [line = ''] = text.slice(0, 2 * maxLength).split(LINE_BREAK, 1)
  const kept = [...line].slice(0, Math.max(0, maxLength - 1)).join('')
  return `${kept.trim()}…`
}
