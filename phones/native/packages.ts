import { notificationModule } from './arrivals'
import type { Members } from './engine'
import { gestureModule } from './gestures'
import type { PhoneOptions } from './PhoneOptions'
import { quietModule } from './quietModule'

const FIREBASE = { NATIVE_FIREBASE_APPS: [], FIREBASE_RAW_JSON: '{}' }

/** Of notifications. This phone's user refuses everything that they are asked for. */
const REFUSED = 0

async function refuse(): Promise<never> {
  throw Object.assign(new Error('Refused'), { code: 'E_NO_LIBRARY_PERMISSION' })
}

const refusingPicker = quietModule({ openCamera: refuse, openPicker: refuse, openCropper: refuse })

/** Modules of the other packages, a row each. */
export const createPackageModules = ({ system }: PhoneOptions): Record<string, Members> => ({
  ...(system === 'android' && {
    RNCDatePicker: quietModule(),
    RNCTimePicker: quietModule(),
  }),
  RNCImageCropPicker: refusingPicker,
  NotifeeApiModule: quietModule({
    getConstants: () => ({ ANDROID_API_LEVEL: 36 }),
    getNotificationSettings: async () => ({ authorizationStatus: REFUSED }),
    requestPermission: async () => ({ authorizationStatus: REFUSED }),
    ...notificationModule,
  }),
  RNCSafeAreaContext: quietModule({ getConstants: () => ({ initialWindowMetrics: null }) }),
  RNCWebViewModule: quietModule(),
  NativeRNFBTurboApp: quietModule({ getConstants: () => FIREBASE }),
  NativeRNFBTurboMessaging: quietModule({ getConstants: () => ({}) }),
  RNGestureHandlerModule: gestureModule,
  RNGoogleSignin: quietModule({ getConstants: () => ({}) }),
  RNSentry: quietModule(),
  RNSModule: quietModule(),
  RNSVGRenderableModule: quietModule(),
  RNSVGSvgViewModule: quietModule(),
})
