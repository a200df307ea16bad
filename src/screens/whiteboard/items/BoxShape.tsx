import { parse, SvgAst } from 'react-native-svg'
import { getSvgForBoxShape } from './BoardItemShapes'

interface BoxShapeProps {
  /** The name of an outline of notes or sections. */
  shape: unknown
  fill: string
  stroke?: string
  strokeWidth?: number
}

/** Of all notes with the same outline. */
const drawings = new Map<string, ReturnType<typeof parse>>()

function getDrawing(shape: unknown) {
  const svg = getSvgForBoxShape(shape)
  const drawing = drawings.get(svg) ?? parse(svg)
  drawings.set(svg, drawing)
  return drawing
}

/** The outline of a note or a section, stretched over its surroundings. */
export function BoxShape({ shape, fill, stroke, strokeWidth }: BoxShapeProps) {
  const look = { fill, stroke, strokeWidth, 'aria-hidden': true }
  return <SvgAst ast={getDrawing(shape)} override={look} />
}
