import { readHeap } from './readHeap'
import type { ReadDeviceFigures } from './types'

export type * from './types'

export const readDeviceFigures: ReadDeviceFigures = async () => {
  const { used, limit } = readHeap()
  const { quota, usage = 0 } = (await navigator.storage?.estimate()) ?? {}
  return {
    totalMemory: limit,
    usedMemory: used,
    totalStorage: quota ?? null,
    freeStorage: quota === undefined ? null : quota - usage,
  }
}
