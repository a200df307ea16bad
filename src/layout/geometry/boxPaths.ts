import { drawCloud } from './boxes/drawCloud'
import { drawSpeech } from './boxes/drawSpeech'
import { drawRounded, fixedOutlines } from './boxes/fixedOutlines'
import { SuperEllipse } from './boxes/SuperEllipse'

const DEFAULT_WIDTH = 130
const DEFAULT_HEIGHT = 80

/** Maps draw the same outlines again at every change. */
const drawn = new Map<string, string>()

function drawOval(width: number, height: number): string {
  const oval = new SuperEllipse(width, height)
  const points = oval.getAngles().map((angle) => oval.getPoint(angle))
  return `M ${points.map(({ x, y }) => `${x},${y}`).join(' L ')} Z`
}

function drawOutline(shape: string, width: number, height: number, seed: number): string {
  if (shape === 'oval') return drawOval(width, height)
  if (shape === 'speech') return drawSpeech(width, height)
  if (shape === 'cloud') return drawCloud(width, height, seed)
  return (fixedOutlines.get(shape) ?? drawRounded)(width, height)
}

/**
 * The outline of a box as SVG path data, from (0, 0) to its size. What isn't the name of a shape gives
 * a rounded box.
 */
export function getBoxPath(
  shape?: string | null,
  width?: number,
  height?: number,
  seed?: number,
): string {
  const key = `${shape}-${width},${height}-${seed}`
  let path = drawn.get(key)
  if (!path) {
    path = drawOutline(shape ?? '', width ?? DEFAULT_WIDTH, height ?? DEFAULT_HEIGHT, seed ?? 0)
    drawn.set(key, path)
  }
  return path
}

/** The point at an angle, in radians, on the outline of an oval box of that size. */
export const getPointOnSuperEllipse = (
  width: number | undefined,
  height: number | undefined,
  angle: number,
): { x: number; y: number } =>
  new SuperEllipse(width ?? DEFAULT_WIDTH, height ?? DEFAULT_HEIGHT).getPoint(angle)
