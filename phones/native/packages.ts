import type { Members } from './engine'
import type { PhoneOptions } from './PhoneOptions'
import { quietModule } from './quietModule'

const FIREBASE = { NATIVE_FIREBASE_APPS: [], FIREBASE_RAW_JSON: '{}' }

/** Modules of the other packages, a row each. */
export const createPackageModules = ({ system }: PhoneOptions): Record<string, Members> => ({
  ...(system === 'android' && {
    RNCDatePicker: quietModule(),
    RNCTimePicker: quietModule(),
  }),
  ImageCropPicker: quietModule(),
  NotifeeApiModule: quietModule({ getConstants: () => ({ ANDROID_API_LEVEL: 36 }) }),
  RNCSafeAreaContext: quietModule({ getConstants: () => ({ initialWindowMetrics: null }) }),
  RNCWebViewModule: quietModule(),
  NativeRNFBTurboApp: quietModule({ getConstants: () => FIREBASE }),
  NativeRNFBTurboMessaging: quietModule({ getConstants: () => ({}) }),
  RNGestureHandlerModule: quietModule({ installUIRuntimeBindings: () => true }),
  RNGoogleSignin: quietModule({ getConstants: () => ({}) }),
  RNSentry: quietModule(),
  RNSModule: quietModule(),
  RNSVGRenderableModule: quietModule(),
  RNSVGSvgViewModule: quietModule(),
})
