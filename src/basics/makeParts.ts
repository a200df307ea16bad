import { passTurn } from './passTurn'

/** In characters. A slow phone needs some hundredths of a second for so much. */
const LENGTH = 250_000

/** Joins texts to parts of about the same length, each of which is made in a turn of its own. */
export async function makeParts(texts: Iterable<string>): Promise<string[]> {
  const parts: string[] = []
  let part = ''
  for (const text of texts) {
    part += text
    if (part.length < LENGTH) continue
    parts.push(part)
    part = ''
    await passTurn()
  }
  return part ? [...parts, part] : parts
}
