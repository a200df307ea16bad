import { CLEAR, getGradientStops } from '../styles/gradientStops'
import type { Paint } from './types'

type Colour = string | null | undefined

export function getPaint(start: Colour, end: Colour): Paint {
  const stops = getGradientStops(start, end)
  const [first, last] = stops
  const isSame = first.colour === last.colour && first.opacity === last.opacity
  return isSame ? (first.opacity === 0 ? CLEAR : first.colour) : stops
}

/** The colours that are seen where something is painted on a ground. */
export function getSeenColours(paint: Paint, ground: string): string[] {
  if (typeof paint === 'string') return [paint === CLEAR ? ground : paint]
  return paint.map(({ colour, opacity }) => (opacity === 0 ? ground : colour))
}

/** A single colour in place of a gradient. */
export function getMainColour(paint: Paint): string {
  if (typeof paint === 'string') return paint
  return (paint.find(({ offset, opacity }) => offset === 1 && opacity > 0) ?? paint[0]).colour
}
