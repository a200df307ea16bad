import type { ReadDeviceFigures } from './types'

export type * from './types'

/** Known to some browsers only. */
interface MemoryFigures {
  memory?: { usedJSHeapSize: number; jsHeapSizeLimit: number }
}

export const readDeviceFigures: ReadDeviceFigures = async () => {
  const { memory } = performance as MemoryFigures
  const { quota, usage = 0 } = (await navigator.storage?.estimate()) ?? {}
  return {
    totalMemory: memory?.jsHeapSizeLimit ?? null,
    usedMemory: memory?.usedJSHeapSize ?? null,
    totalStorage: quota ?? null,
    freeStorage: quota === undefined ? null : quota - usage,
  }
}
