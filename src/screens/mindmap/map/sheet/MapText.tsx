import { Path, Text, TSpan } from 'react-native-svg'
import type { Piece, TextRow, Underline } from '../../../../layout/drawing/types'

const getLook = ({ colour, size, isBold, isItalic }: Piece) => ({
  fill: colour,
  fontSize: size,
  fontWeight: isBold ? ('bold' as const) : ('normal' as const),
  fontStyle: isItalic ? ('italic' as const) : ('normal' as const),
})

/** Pieces of a text one after the other; one that is alone needs no element of its own. */
export function drawSpans(pieces: readonly Piece[]) {
  const places = pieces.map((piece, i) => ({ piece, key: `${i} ${piece.text}` }))
  return places.map(({ piece, key }) => (
    <TSpan key={key} {...getLook(piece)}>
      {piece.text}
    </TSpan>
  ))
}

const drawRow = ({ x, y, anchor, pieces }: TextRow) => {
  const [piece] = pieces
  const isAlone = pieces.length === 1
  return (
    <TSpan key={y} x={x} y={y} textAnchor={anchor} {...(isAlone && getLook(piece))}>
      {isAlone ? piece.text : drawSpans(pieces)}
    </TSpan>
  )
}

export function MapText({ rows }: { rows: readonly TextRow[] }) {
  const written = rows.filter(({ pieces }) => pieces.some(({ text }) => text.trim()))
  return written.length > 0 && <Text>{written.map(drawRow)}</Text>
}

export const drawUnderlines = (lines: readonly Underline[]) =>
  lines.map(({ path, colour, width }) => (
    <Path key={path} d={path} fill="none" stroke={colour} strokeWidth={width} />
  ))
