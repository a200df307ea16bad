/** A piece of text, or the numbered element around other pieces. */
export type TaggedPiece = string | { position: number; pieces: TaggedPiece[] }

/** Takes "Tap <1>here</1>" apart. Tags nest, and count afresh inside each other. */
export function parseNumberedTags(text: string): TaggedPiece[] {
  const root: TaggedPiece[] = []
  const open = [root]
  for (const token of text.split(/(<\/?\d+>)/)) {
    const [, closing, position] = /^<(\/?)(\d+)>$/.exec(token) ?? []
    if (position === undefined) {
      if (token) open[open.length - 1].push(token)
    } else if (!closing) {
      const pieces: TaggedPiece[] = []
      open[open.length - 1].push({ position: Number(position), pieces })
      open.push(pieces)
    } else if (open.length > 1) open.pop()
  }
  return root
}
