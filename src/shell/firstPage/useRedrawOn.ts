import { useEffect, useReducer } from 'react'
import type { Events } from '../../app/events'

/**
 * Draws the component again after any of the events, once a frame however many come. `names` has to
 * be the same list at each call.
 */
export function useRedrawOn(source: Events, names: readonly string[]): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    let frame: number | null = null
    const onEvent = () => {
      frame ??= requestAnimationFrame(() => {
        frame = null
        redraw()
      })
    }
    for (const name of names) source.on(name, onEvent)
    return () => {
      for (const name of names) source.off(name, onEvent)
      if (frame !== null) cancelAnimationFrame(frame)
    }
  }, [source, names])
}
