import type { PhoneSystem } from '../../scripts/phoneBundles'
import type { Arrival } from './arrivals'
import type { EngineEvents } from './engine'

export interface PhoneOptions extends EngineEvents {
  system: PhoneSystem
  /** Where its files lie. What stands there outlives the app, as on a phone. */
  folder: string
  /** The app's configuration, as the build puts it into the app. */
  manifest: unknown
  isOnline: boolean
  /** What has opened the app, unless the user has pressed its icon. */
  arrival?: Arrival
  onDraw: () => void
  /** Changes what the service has answered. */
  changeAnswer: (json: string) => string
}
