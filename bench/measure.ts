export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b)
  return sorted[sorted.length >> 1] ?? 0
}

/** The median time of several runs, in milliseconds. */
export async function time(runs: number, run: () => unknown): Promise<number> {
  const times: number[] = []
  for (let i = 0; i < runs; i += 1) {
    collectGarbage()
    const start = performance.now()
    await run()
    times.push(performance.now() - start)
  }
  return median(times)
}

export function collectGarbage(): void {
  if (!global.gc) throw new Error('Run this with --expose-gc')
  global.gc()
}
