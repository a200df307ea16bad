export interface Size {
  width: number
  height: number
}

export interface Rect extends Size {
  x: number
  y: number
}

const MARGIN = 8

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high))

/**
 * Where something that belongs to a place of the window stands: under it, above it where the room is
 * greater there, and never beyond the edges. `align` tells which of their sides are in line.
 */
export function placeBeside(
  anchor: Rect,
  content: Size,
  area: Rect,
  align: 'start' | 'center' | 'end' = 'start',
): { left: number; top: number; maxHeight: number } {
  const top = area.y + MARGIN
  const bottom = area.y + area.height - MARGIN
  const roomAbove = anchor.y - top
  const roomBelow = bottom - (anchor.y + anchor.height)
  const isBelow = content.height <= roomBelow || roomBelow >= roomAbove
  const maxHeight = Math.max(0, isBelow ? roomBelow : roomAbove)
  const height = Math.min(content.height, maxHeight)
  const shift = { start: 0, center: 0.5, end: 1 }[align] * (anchor.width - content.width)
  return {
    left: clamp(anchor.x + shift, area.x + MARGIN, area.x + area.width - MARGIN - content.width),
    top: isBelow ? anchor.y + anchor.height : anchor.y - height,
    maxHeight,
  }
}
