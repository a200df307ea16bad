const UNITS = ['B', 'K', 'M', 'G', 'T'] as const

/** "980B", "1.5M", "21M". */
export function formatShortSize(bytes: number): string {
  let size = bytes
  let unit = 0
  while (Math.round(size) >= 1024 && unit < UNITS.length - 1) {
    size /= 1024
    unit += 1
  }
  return `${Number(size.toFixed(size < 10 ? 1 : 0))}${UNITS[unit]}`
}
