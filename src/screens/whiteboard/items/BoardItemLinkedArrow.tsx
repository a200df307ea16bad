import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { ArrowView } from './ArrowView'
import { getVector } from './arrowGeometry'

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
  return <ArrowView vector={vector} style={style} />
}
