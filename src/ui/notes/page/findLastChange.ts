/** Behind the last letter that isn't as it was before: whoever has left their notes there goes on there. */
export function findLastChange(notes: Node, begun: Node): Range | null {
  const parts = listParts(notes)
  const now = parts.map(readPart).join('')
  const before = listParts(begun).map(readPart).join('')
  const shorter = Math.min(now.length, before.length)
  let same = 0
  while (same < shorter && now.at(-1 - same) === before.at(-1 - same)) same += 1
  let left = now.length - same
  for (const part of parts) {
    const { length } = readPart(part)
    if (length >= left) return startAt(part, left)
    left -= length
  }
  return null
}

function startAt(part: Node, offset: number): Range {
  const place = document.createRange()
  if (part instanceof Text) place.setStart(part, offset)
  // The last break of a block only holds its line open.
  else if (part instanceof HTMLBRElement && !part.nextSibling) place.setStartBefore(part)
  else place.setStartAfter(part)
  return place
}

/** The texts, and what stands among them like a letter. */
function listParts(root: Node): Node[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
  const parts: Node[] = []
  while (walker.nextNode()) {
    const { currentNode: node } = walker
    if (node instanceof Text || (node as Element).matches('br, img')) parts.push(node)
  }
  return parts
}

/** Browsers write other spaces around what is typed. */
const readPart = (part: Node): string =>
  part instanceof Text ? part.data.replace(/\u00a0/g, ' ') : '\n'
