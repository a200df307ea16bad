import debug from '../config/debug.json'
import type { BuildSettings } from '../src/platform/buildSettings/types'

/** The settings of the debug build for a local service that has another port or name than the usual one. */
export function localSettings(servicePort: number, host = 'localhost'): BuildSettings {
  return JSON.parse(JSON.stringify(debug).replaceAll('localhost:4400', `${host}:${servicePort}`))
}
