import { appManifest } from '../appManifest'
import type { Device } from './types'

export type * from './types'

const { version: versionName } = appManifest

export const device: Device = {
  // The service knows the app by its phones; a browser only stands in for one.
  sourceName: 'android',
  // A browser's build has no number of its own.
  readableVersion: `${versionName}.0`,
  versionName,
  // The width from which Android, too, calls a device a tablet.
  // To ask for the width itself would have the page laid out, in the middle of its start.
  isTablet: window.matchMedia('(min-width: 600px) and (min-height: 600px)').matches,
  manufacturer: '',
  modelCode: 'browser',
  uniqueId: 'browser',
  systemName: 'web',
  systemVersion: '',
  apiLevel: 0,
  modelName: () => null,
}
