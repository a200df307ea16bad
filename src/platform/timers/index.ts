import { requireOptionalNativeModule } from 'expo'
import { Platform } from 'react-native'
import { warn } from '../../log'
import { type Countdowns, createTimers } from './createTimers'
import type { InstallBackgroundTimers } from './types'

/** The module in `modules/background-timers`. */
interface TimerService extends Countdowns {
  addListener(event: 'end', listener: (countdown: { id: number }) => void): unknown
}

export const installBackgroundTimers: InstallBackgroundTimers = () => {
  if (Platform.OS !== 'android') return
  const service = requireOptionalNativeModule<TimerService>('BackgroundTimers')
  if (!service) {
    warn('TIMERS: this build lacks the module; nothing is timed in the background')
    return
  }
  const { fire, ...timers } = createTimers({
    start: (id, delay) => service.start(id, delay),
    stop: (id) => service.stop(id),
  })
  service.addListener('end', ({ id }) => fire(id))
  Object.assign(globalThis, timers)
}
