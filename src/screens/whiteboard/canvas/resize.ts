import type { Point, Size } from '../../../layout/engine/types'

const SMALLEST = 150

/** The size of an item whose corner is dragged. Pictures keep their proportions. */
export function resize({ width, height }: Size, by: Point, isProportional: boolean): Size {
  'worklet'
  const next = {
    width: Math.max(SMALLEST, Math.ceil(width + by.x)),
    height: Math.max(SMALLEST, Math.ceil(height + by.y)),
  }
  if (!isProportional) return next
  const ratio = height / width
  return ratio >= 1
    ? { width: next.width, height: Math.ceil(next.width * ratio) }
    : { width: Math.ceil(next.height / ratio), height: next.height }
}
