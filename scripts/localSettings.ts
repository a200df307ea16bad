import debug from '../config/debug.json'
import type { BuildSettings } from '../src/platform/buildSettings/types'

/** The settings of the debug build for a local service on another port than the usual one. */
export function localSettings(servicePort: number): BuildSettings {
  return JSON.parse(JSON.stringify(debug).replaceAll('localhost:4400', `localhost:${servicePort}`))
}
