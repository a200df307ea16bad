/** Phones and some browsers know it; phones don't tell the limit. */
interface MemoryFigures {
  memory?: { usedJSHeapSize?: number | null; jsHeapSizeLimit?: number | null }
}

/** The memory that the app itself takes up, and may take up. */
export function readHeap(): { used: number | null; limit: number | null } {
  const { memory } = performance as MemoryFigures
  return { used: memory?.usedJSHeapSize ?? null, limit: memory?.jsHeapSizeLimit ?? null }
}
