import { ApiCommon } from './ApiCommon'
import { path } from './path'
import type { Done, RequestHandle } from './types'

/** What the registry of devices keeps, so that it can push to this one. */
export interface DeviceInfo {
  model: string
  /** The push token of this installation. */
  deviceId: string
  deviceName: string
  systemVersion: string
  /** Only on iOS. */
  systemName?: string
}

export class SnsApi extends ApiCommon {
  register(deviceInfo: DeviceInfo, done?: Done): RequestHandle {
    return this.post('/devices', deviceInfo, done)
  }

  unregister(token: string, done: Done): RequestHandle {
    return this.delete(path`/devices/${token}`, done)
  }

  /** Ends pushes to this device, whoever was signed in: sent without a sign-in. */
  unregisterDeviceForAnyUser(token: string, done: Done): RequestHandle {
    const route = path`/unregister-device-notifications/${token}`
    return this.delete(route, done, { skipAuthTokenHeader: true })
  }
}
