import * as Application from 'expo-application'
import * as ExpoDevice from 'expo-device'
import { Platform } from 'react-native'
import { warn } from '../../log'
import { findDeviceName } from './findDeviceName'
import type { Device } from './types'

export type * from './types'

const isAndroid = Platform.OS === 'android'
const isTablet = ExpoDevice.deviceType === ExpoDevice.DeviceType.TABLET
const versionName = Application.nativeApplicationVersion ?? ''

let uniqueId = isAndroid ? Application.getAndroidId() : ''
if (!isAndroid) {
  Application.getIosIdForVendorAsync().then(
    (id) => {
      uniqueId = id ?? ''
    },
    (error) => warn('Device: no id of this installation', error),
  )
}

export const device: Device = {
  sourceName: isAndroid ? 'android' : isTablet ? 'ipad' : 'iphone',
  readableVersion: `${versionName}.${Application.nativeBuildVersion ?? ''}`,
  versionName,
  isTablet,
  manufacturer: ExpoDevice.manufacturer ?? '',
  modelCode: (isAndroid ? ExpoDevice.modelName : ExpoDevice.modelId) ?? '',
  get uniqueId() {
    return uniqueId
  },
  systemName: isAndroid ? 'android' : 'ios',
  systemVersion: ExpoDevice.osVersion ?? '',
  apiLevel: ExpoDevice.platformApiLevel ?? 0,
  modelName: (code) =>
    isAndroid ? findDeviceName(code) : { manufacturer: 'Apple', name: ExpoDevice.modelName ?? '' },
}
