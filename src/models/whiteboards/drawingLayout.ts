import type { Bounds } from '../attributeTypes'
import type { DrawingObject, ProjectBoardItemData } from './whiteboardItemAttributes'

type Data = ProjectBoardItemData | null | undefined

const NOTHING: Readonly<Bounds> = { x: 0, y: 0, width: 0, height: 0 }

/** Their lines reach beyond their boxes, at the corners or with the heads of an arrow. */
const POINTED = new Set(['triangle', 'star', 'diamond', 'parallelogram', 'arrow'])

/** The size of an annotation. It begins at the item's position, wherever its objects lie. */
export function calculateAnnotationLayout(data: Data): Pick<Bounds, 'width' | 'height'> {
  if (!data?.objects?.length) return { ...NOTHING }
  const visible = data.objects.filter(({ opacity }) => opacity !== 0)
  const { width, height } = surround(visible.map(getBox))
  return { width, height }
}

/** The box of a shape or a drawn arrow, as seen from the item's position. */
export const calculateShapeLayout = (data: Data): Bounds =>
  surround((data?.objects ?? []).map(getOutline))

/** The smallest box that holds them all. */
function surround(boxes: readonly Bounds[]): Bounds {
  if (boxes.length === 0) return { ...NOTHING }
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity]
  for (const { x, y, width, height } of boxes) {
    left = Math.min(left, x)
    top = Math.min(top, y)
    right = Math.max(right, x + width)
    bottom = Math.max(bottom, y + height)
  }
  return { x: left, y: top, width: right - left, height: bottom - top }
}

const getBox = ({ left, top, width, height, strokeWidth = 0 }: DrawingObject): Bounds => ({
  x: left,
  y: top,
  width: width + strokeWidth,
  height: height + strokeWidth,
})

/** The box with all that is drawn beyond it. */
function getOutline(object: DrawingObject): Bounds {
  const { x, y, width, height } = getBox(object)
  const margin = getMargin(object)
  const isArrow = object.type === 'arrow'
  const outline = {
    x: x - margin - (isArrow ? width / 2 : 0),
    y: y - margin - (isArrow ? height / 2 : 0),
    width: width + 2 * margin,
    height: height + 2 * margin,
  }
  return object.type === 'star' ? makeSquare(outline) : outline
}

function getMargin(object: DrawingObject): number {
  const { type, strokeWidth = 0, startArrowSize, endArrowSize } = object
  if (!strokeWidth || !POINTED.has(type)) return 1
  if (type === 'star') return 1 + strokeWidth / 2 + strokeWidth
  if (type !== 'arrow' || !startArrowSize || !endArrowSize) return 1 + strokeWidth / 2
  return 1 + Math.max(strokeWidth / 2, startArrowSize, endArrowSize)
}

/** As wide as it is high, about the same centre. */
const makeSquare = ({ x, y, width, height }: Bounds): Bounds => ({
  x: x + (width - height) / 2,
  y,
  width: height,
  height,
})
