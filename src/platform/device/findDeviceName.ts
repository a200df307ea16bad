import { DEVICE_NAMES } from './deviceNames'
import type { DeviceName } from './types'

/** Looks an Android model code up. It is asked once or twice a start, so no index is built. */
export function findDeviceName(code: string): DeviceName | null {
  let manufacturer = ''
  for (const line of DEVICE_NAMES.split('\n')) {
    if (!line.startsWith(' ')) {
      manufacturer = line
      continue
    }
    const [name, ...codes] = line.slice(1).split('|')
    if (codes.includes(code)) return { manufacturer, name }
  }
  return null
}
