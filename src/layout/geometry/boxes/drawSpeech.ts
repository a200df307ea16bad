import type { Point as XY } from '../../../models/attributeTypes'
import { SuperEllipse } from './SuperEllipse'

/** How far the tail of a speech bubble drops below the place where it leaves the bubble. */
export const CALLOUT_HEIGHT = 6

const TAIL_ANGLE = (19 * Math.PI) / 12
const TAIL_WIDTH = 17

const write = ({ x, y }: XY): string => `${x},${y}`

/** From the bottom of the bubble down to a rounded tip at the left, and back to the bubble. */
function drawTail(start: XY, end: XY): string {
  const { x } = end
  const y = start.y + CALLOUT_HEIGHT
  const tip = `${x + 2},${y + 2} Q ${x - 5} ${y + 4}, ${x - 3} ${y - 2}`
  return `${write(start)} L ${tip} L ${write(end)}`
}

/** A bubble too narrow for a tail has none. */
export function drawSpeech(width: number, height: number): string {
  const bubble = new SuperEllipse(width, height)
  const angles = bubble.getAngles()
  const before = angles.filter((angle) => angle <= TAIL_ANGLE)
  const after = angles.slice(before.length).map((angle) => bubble.getPoint(angle))
  const start = bubble.getPoint(TAIL_ANGLE)
  const end = after.findIndex(({ x }) => Math.abs(x - start.x) > TAIL_WIDTH)
  const tail = end < 0 ? [] : [drawTail(start, after[end]), ...after.slice(end + 1).map(write)]
  return `M ${[...before.map((angle) => write(bubble.getPoint(angle))), ...tail].join(' L ')} Z`
}
