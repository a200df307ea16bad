import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Line, Polygon, Polyline } from 'react-native-svg'
import type { Bounds, Point } from '../../../models/attributeTypes'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useWhiteboardContext } from '../canvas/WhiteboardContext'
import {
  ArrowLineStyles,
  ArrowMarkTypes,
  arrowBarbedMark,
  arrowStandardMark,
  getDirection,
  getLocalCoordinates,
  getPieces,
  getSize,
  getVector,
  isLong,
  type Vector,
} from './arrowGeometry'

/** A line between two items or points, if there is anything to be seen between them. */
export function BoardItemLinkedArrow({ node }: { node: CanvasNode }) {
  const { model, ends, width, height } = node
  if (!ends) return null
  const { stroke, startArrowType, endArrowType, lineStyle } = model.getData() ?? {}
  const style = {
    color: stroke ?? '#7AB4FF',
    startArrow: startArrowType ?? 'none',
    endArrow: endArrowType ?? 'none',
    lineStyle: lineStyle ?? 'solid',
  }
  const vector = getVector({ x: 0, y: 0, width, height }, ends.from, ends.to)
  return <ArrowView vector={vector} style={style} place={node} />
}

interface ArrowStyle {
  color: string
  /** What isn't known draws no mark, and a solid line. */
  startArrow: string
  endArrow: string
  lineStyle: string
}

interface ArrowViewProps {
  vector: Vector
  style: ArrowStyle
  /** Where the drawing begins on the canvas. */
  place: Point
}

/** What is near the view of a line that leads far away. */
function useSeen(line: Vector, { x, y }: Point): Bounds | undefined {
  const { canvas } = useWhiteboardContext()
  const followed = isLong(line) ? canvas : undefined
  const frame = useEntityValue(followed, 'frame', () => followed?.frame)
  return frame ? { ...frame, x: frame.x - x, y: frame.y - y } : undefined
}

/** A line as large as the vector, with what marks its ends. */
function ArrowView({ vector, style, place }: ArrowViewProps) {
  const { color, startArrow, endArrow, lineStyle } = style
  const { width, height } = getSize(vector)
  const line = getLocalCoordinates({ width, height }, getDirection(vector))
  const { fromX, fromY, toX, toY } = line
  const seen = useSeen(line, place)
  const ends = [
    { type: endArrow, isEnd: true, cx: toX, cy: toY },
    { type: startArrow, isEnd: false, cx: fromX, cy: fromY },
  ]
  const findEnds = (wanted: string) => ends.filter(({ type }) => type === wanted)
  const drawing = (
    <>
      <Line
        x1={fromX}
        y1={fromY}
        x2={toX}
        y2={toY}
        stroke={color}
        strokeWidth={2}
        strokeDasharray={dashes.get(lineStyle)}
      />
      {findEnds(ArrowMarkTypes.Standard).map(({ isEnd }) => (
        <Polygon
          key={`standard ${isEnd}`}
          points={arrowStandardMark({ vector: line, isEnd })}
          fill={color}
          stroke={color}
          strokeWidth={1}
        />
      ))}
      {findEnds(ArrowMarkTypes.Barbed).map(({ isEnd }) => (
        <Polyline
          key={`barbed ${isEnd}`}
          points={arrowBarbedMark({ vector: line, isEnd })}
          fill="none"
          stroke={color}
          strokeWidth={2}
        />
      ))}
      {findEnds(ArrowMarkTypes.Dot).map(({ isEnd, cx, cy }) => (
        <Circle key={`dot ${isEnd}`} cx={cx} cy={cy} r={8} fill={color} />
      ))}
    </>
  )
  return (
    <View style={{ width, height }} aria-hidden>
      {getPieces(line, seen).map((piece) => (
        <Svg
          key={`${piece.x} ${piece.y}`}
          width={piece.width}
          height={piece.height}
          viewBox={`${piece.x} ${piece.y} ${piece.width} ${piece.height}`}
          style={[styles.piece, { left: piece.x, top: piece.y }]}
        >
          {drawing}
        </Svg>
      ))}
    </View>
  )
}

const dashes = new Map<string, string>([
  [ArrowLineStyles.Dashed, '5, 5'],
  [ArrowLineStyles.Dotted, '2, 2'],
])

const styles = StyleSheet.create({ piece: { position: 'absolute' } })
