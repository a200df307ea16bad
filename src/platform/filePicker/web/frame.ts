/** A part of a picture, as shares of its width and height. */
export interface Frame {
  left: number
  top: number
  right: number
  bottom: number
}

export const WHOLE: Frame = { left: 0, top: 0, right: 1, bottom: 1 }

export const isWhole = ({ left, top, right, bottom }: Frame): boolean =>
  left === 0 && top === 0 && right === 1 && bottom === 1

/** The sides that a corner belongs to. */
export interface Corner {
  x: 'left' | 'right'
  y: 'top' | 'bottom'
}

const SMALLEST = 0.1

const limit = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** The frame keeps its size and stays on the picture. */
export function moveFrame({ left, top, right, bottom }: Frame, x: number, y: number): Frame {
  const [across, down] = [limit(x, -left, 1 - right), limit(y, -top, 1 - bottom)]
  return {
    left: left + across,
    top: top + down,
    right: right + across,
    bottom: bottom + down,
  }
}

/** The opposite corner stays where it is, and never gets passed. */
export function moveCorner(frame: Frame, corner: Corner, x: number, y: number): Frame {
  const { left, top, right, bottom } = frame
  return {
    ...frame,
    ...(corner.x === 'left'
      ? { left: limit(left + x, 0, right - SMALLEST) }
      : { right: limit(right + x, left + SMALLEST, 1) }),
    ...(corner.y === 'top'
      ? { top: limit(top + y, 0, bottom - SMALLEST) }
      : { bottom: limit(bottom + y, top + SMALLEST, 1) }),
  }
}
