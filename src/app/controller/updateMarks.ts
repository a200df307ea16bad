import { Store } from '../../basics/disk/store'
import type { Controller } from './Controller'

/**
 * A start that finds the store's mark of an update in progress loads everything anew. Besides the
 * writes themselves two longer spans raise it:
 * - startMark: from a registration to the end of the load that follows. A load that makes the app
 *   fail is thus not tried again with the same data.
 * - reloadMark: while the local data lack something that only a full reload brings.
 */
type MarkName = 'startMark' | 'reloadMark'

export function raiseMark(controller: Controller, name: MarkName): void {
  controller[name] ??= Store.beginDbUpdate()
}

export function lowerMark(controller: Controller, name: MarkName): void {
  const release = controller[name]
  controller[name] = null
  release?.()
}
