import { type RefObject, useCallback, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { toElement } from '../kit/focus/toElement'

/** Pages go on for so long after the last move of a finger, and after each step of their own. */
const MOMENTUM = 1500

/** A page with a frame in it, which keeps to itself what a finger does there. */
const FRAMED_PAGE = '[role="tabpanel"]:not([inert]) iframe'

/**
 * Tells whether somebody swipes the pages. A browser also scrolls them to bring something into view, as
 * for the focus or a search, and would leave them half-way.
 */
export function useSwipeWatch(area: RefObject<View | null>): () => boolean {
  const until = useRef(0)
  useEffect(() => {
    const view = toElement(area.current)
    if (!view) return
    const end = new AbortController()
    const goOn = () => {
      until.current = performance.now() + MOMENTUM
    }
    const drag = ({ buttons }: PointerEvent) => {
      if (buttons > 0) goOn()
    }
    const options = { signal: end.signal, passive: true, capture: true }
    view.addEventListener('touchmove', goOn, options)
    view.addEventListener('wheel', goOn, options)
    view.addEventListener('pointermove', drag, options)
    return () => end.abort()
  }, [area])
  return useCallback(() => {
    const view = toElement(area.current)
    const isSwiped = performance.now() < until.current || !!view?.querySelector(FRAMED_PAGE)
    if (isSwiped) until.current = performance.now() + MOMENTUM
    return isSwiped
  }, [area])
}
