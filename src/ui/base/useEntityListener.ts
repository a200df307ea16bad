import { useLayoutEffect } from 'react'
import type { Handler } from '../../app/events'
import { type EventSource, splitNames } from './ViewEvents'

/** Listens to a model or a collection while the view is shown. Keep the callback the same. */
export function useEntityListener(
  target: EventSource | null | undefined,
  events: string,
  callback: Handler,
): void {
  // Before the next event can come: what changes between drawing and listening would be missed.
  useLayoutEffect(() => {
    if (!target) return
    const names = splitNames(events)
    for (const name of names) target.on(name, callback)
    return () => {
      for (const name of names) target.off(name, callback)
    }
  }, [target, events, callback])
}
