import { createRing } from './createRing'
import type { Breadcrumb } from './types'

/** In milliseconds. A crash of the app's native side costs the lines of this time. */
const DELAY = 500

/**
 * Passes breadcrumbs on together, a moment later. Each one costs a call out of the engine and a
 * write to the disk there, and a report only holds the newest: while thousands of messages are
 * applied, most of their lines needn't take that road.
 */
export function createBundle(send: (breadcrumb: Breadcrumb, time: number) => void) {
  const waiting = createRing<[Breadcrumb, number]>()
  let isScheduled = false
  const flush = () => {
    for (const [breadcrumb, time] of waiting.take()) send(breadcrumb, time)
  }
  return {
    add(breadcrumb: Breadcrumb): void {
      waiting.add([breadcrumb, Date.now()])
      if (isScheduled) return
      isScheduled = true
      setTimeout(() => {
        isScheduled = false
        flush()
      }, DELAY)
    },
    flush,
  }
}
