/** How much is written before the caret: once the notes are read again, only that still tells where it stood. */
export function countBefore(notes: Node, caret: Range): number {
  const before = caret.cloneRange()
  const next = before.endContainer.childNodes[before.endOffset]
  // An empty line has nothing else to be known by.
  if (next && holdsLineOpen(next)) before.setEndAfter(next)
  before.setStart(notes, 0)
  return listParts(before.cloneContents()).reduce((sum, part) => sum + getLength(part), 0)
}

/** Where so much is written before the caret. */
export function findBehind(notes: Node, count: number): Range | null {
  let left = count
  for (const part of listParts(notes)) {
    const length = getLength(part)
    if (length >= left) return startAt(part, left)
    left -= length
  }
  return null
}

function startAt(part: Node, offset: number): Range {
  const place = document.createRange()
  if (part instanceof Text) place.setStart(part, offset)
  else if (holdsLineOpen(part)) place.setStartBefore(part)
  else place.setStartAfter(part)
  return place
}

/** The last break of a block does nothing else. */
const holdsLineOpen = (part: Node) => part instanceof HTMLBRElement && !part.nextSibling

/** The texts, and what stands among them like a letter. Pictures on their way aren't kept. */
function listParts(root: Node): Node[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
  const parts: Node[] = []
  while (walker.nextNode()) {
    const { currentNode: node } = walker
    const isPart = node instanceof Text || (node as Element).matches('br, img:not([data-sending])')
    if (isPart) parts.push(node)
  }
  return parts
}

const getLength = (part: Node): number => (part instanceof Text ? part.length : 1)
