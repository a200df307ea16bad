import { findDeviceName } from './findDeviceName'
import type { Device } from './types'

export type * from './types'

/** A phone that tests may change. */
export const device: { -readonly [Key in keyof Device]: Device[Key] } = {
  sourceName: 'android',
  readableVersion: '3.12.1.456',
  versionName: '3.12.1',
  isTablet: false,
  manufacturer: 'Google',
  modelCode: 'Pixel 7',
  uniqueId: 'device-1',
  systemName: 'android',
  systemVersion: '13',
  apiLevel: 33,
  modelName: findDeviceName,
}
