import { useLayoutEffect } from 'react'
import type { Handler } from '../../basics/events'
import { type EventSource, follow } from './ViewEvents'

/** Listens to a model or a collection while the view is shown. Keep the callback the same. */
export function useEntityListener(
  target: EventSource | null | undefined,
  events: string,
  callback: Handler,
): void {
  // As early as can be: what changes between drawing and listening is missed.
  useLayoutEffect(() => {
    if (target) return follow(target, events, callback)
  }, [target, events, callback])
}
