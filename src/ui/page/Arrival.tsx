import { useEffect, useLayoutEffect } from 'react'
import { skipDoublePress } from '../kit/press/skipDoublePress'

/** Stands in content that comes after its frame. Whoever presses before it is seen means what was there until then. */
export function Arrival() {
  useLayoutEffect(skipDoublePress, [])
  // A slow phone takes a while to paint it.
  useEffect(skipDoublePress, [])
  return null
}
