// With the "u" flag a whole pair counts as one character, so only halves of a cut emoji match.
const LONE_SURROGATE = /[\uD800-\uDFFF]/gu

/** Percent-encodes a text for a path or a query. A cut emoji, which has no encoding, becomes "�". */
export function encode(text: string): string {
  return encodeURIComponent(text.replace(LONE_SURROGATE, '\uFFFD'))
}
