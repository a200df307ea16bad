import { encode } from './encode'

/**
 * Builds the path of a route; every inserted part becomes exactly one percent-encoded segment.
 * Ids come from links, pushes and other clients. One that could point the request at another
 * route (empty, "." or "..") gives null, and such a request is not sent.
 */
export function path(texts: TemplateStringsArray, ...segments: string[]): string | null {
  if (segments.some((segment) => !segment || segment === '.' || segment === '..')) return null
  return segments.reduce(
    (built, segment, i) => built + encode(segment) + texts[i + 1],
    texts[0] ?? '',
  )
}
