import type { Point } from '../Point'
import { getDistance, getLength, getPointAlong } from '../polyline'
import { drawRounded } from './fixedOutlines'
import { SuperEllipse } from './SuperEllipse'

/** Room for the bumps on every side. */
const INSET = 9
const EXPONENT = 0.2

const BUMP_WIDTH = 25
const LOWEST_BUMP = 10
const BUMP_VARIETY = 2

/** The same for the same seed, so that a cloud doesn't change whenever it is drawn. */
function getBumpHeight(seed: number): number {
  const value = 10000 * Math.sin(seed)
  return LOWEST_BUMP + BUMP_VARIETY * (value - Math.floor(value))
}

/** The place where the bumps meet, on the way around the box. */
function getFeet(width: number, height: number): Point[] {
  const ellipse = new SuperEllipse(width, height, EXPONENT, INSET)
  const outline = ellipse.getAngles().map((angle) => ellipse.getPoint(angle))
  outline.push(outline[0])
  const length = getLength(outline)
  const count = Math.floor(length / BUMP_WIDTH)
  return Array.from({ length: count }, (_, i) => getPointAlong(outline, (length / count) * i))
}

function drawBump(from: Point, to: Point, bumpHeight: number): string {
  const width = getDistance(from, to)
  const [x, y] = [((to.y - from.y) / width) * bumpHeight, ((from.x - to.x) / width) * bumpHeight]
  return `C ${from.x + x} ${from.y + y}, ${to.x + x} ${to.y + y}, ${to.x} ${to.y}`
}

/** A box that is too small for bumps is rounded. */
export function drawCloud(width: number, height: number, seed: number): string {
  const feet = getFeet(width, height)
  if (feet.length < 2) return drawRounded(width, height)
  const bumpHeight = getBumpHeight(seed)
  const bumps = feet.map((foot, i) => drawBump(foot, feet[(i + 1) % feet.length], bumpHeight))
  return `M ${feet[0].x},${feet[0].y}${bumps.join('')} Z`
}
