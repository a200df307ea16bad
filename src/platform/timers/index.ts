import { NativeEventEmitter, NativeModules, Platform } from 'react-native'
import { createTimers } from './createTimers'
import type { InstallBackgroundTimers } from './types'

export const installBackgroundTimers: InstallBackgroundTimers = () => {
  const service = NativeModules.RNBackgroundTimer
  if (Platform.OS !== 'android' || !service) return
  const { fire, ...timers } = createTimers((id, delay) => service.setTimeout(id, delay))
  new NativeEventEmitter(service).addListener('backgroundTimer.timeout', fire)
  Object.assign(globalThis, timers)
}
