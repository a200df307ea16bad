import { i18n } from '../../i18n/i18n'
import { formatNumber } from '../../i18n/lookup'

const UNITS = ['B', 'K', 'M', 'G', 'T'] as const

/** "980B", "1.5M", "21M". */
export function formatShortSize(bytes: number): string {
  let size = bytes
  let unit = 0
  while (Math.round(size) >= 1024 && unit < UNITS.length - 1) {
    size /= 1024
    unit += 1
  }
  return formatNumber(Number(size.toFixed(size < 10 ? 1 : 0)), i18n.language) + UNITS[unit]
}
