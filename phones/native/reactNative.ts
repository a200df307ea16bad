import { tellApp } from './appEvents'
import { linkModule } from './arrivals'
import { androidDialogs, appleDialogs } from './dialogs'
import type { Members } from './engine'
import type { PhoneOptions } from './PhoneOptions'
import { quietModule } from './quietModule'
import { domModule, turnWindow, WINDOW } from './views'

function describeSizes() {
  const size = { ...WINDOW, scale: 3, fontScale: 1, densityDpi: 480 }
  return { window: size, screen: size }
}

/** Turns the phone by a quarter. */
export function turn(): void {
  turnWindow()
  tellApp('didUpdateDimensions', describeSizes())
}

const withConstants = (constants: object, members: Members = {}): Members =>
  quietModule({ getConstants: () => constants, ...members })

const REACT_NATIVE_VERSION = { major: 0, minor: 86, patch: 3, prerelease: null }

const PLATFORMS = {
  android: { Version: 36, Release: '16', Model: 'Pixel 9', Brand: 'google', uiMode: 'normal' },
  ios: {
    osVersion: '26.0',
    systemName: 'iOS',
    interfaceIdiom: 'phone',
    forceTouchAvailable: false,
  },
}

const answerNo = (answer: (isOn: boolean) => void) => answer(false)

const accessibility = {
  isReduceMotionEnabled: answerNo,
  isTouchExplorationEnabled: answerNo,
  isAccessibilityServiceEnabled: answerNo,
  isInvertColorsEnabled: answerNo,
  isGrayscaleEnabled: answerNo,
  isHighTextContrastEnabled: answerNo,
}

/** Switches of React Native, which are all off. */
const featureFlags = new Proxy({} as Members, {
  get: (_, name) => (typeof name === 'symbol' || name === 'then' ? undefined : () => false),
})

const androidModules = {
  AccessibilityInfo: quietModule(accessibility),
  DialogManagerAndroid: androidDialogs,
  IntentAndroid: quietModule(linkModule),
  PermissionsAndroid: quietModule({ requestPermission: async () => 'denied' }),
  ToastAndroid: withConstants({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }),
}

const appleModules = {
  AccessibilityManager: quietModule(),
  ActionSheetManager: quietModule(),
  AlertManager: appleDialogs,
  LinkingManager: quietModule(linkModule),
}

/** React Native's own modules, a row each. */
export const createReactNativeModules = ({ system }: PhoneOptions): Record<string, Members> => ({
  ...(system === 'android' ? androidModules : appleModules),
  PlatformConstants: withConstants({
    ...PLATFORMS[system],
    isTesting: false,
    reactNativeVersion: REACT_NATIVE_VERSION,
  }),
  DeviceInfo: withConstants({
    Dimensions: describeSizes(),
    isEdgeToEdge: true,
  }),
  SourceCode: withConstants({ scriptURL: 'assets://index.bundle' }),
  NativeReactNativeFeatureFlagsCxx: featureFlags,
  NativeMicrotasksCxx: {
    queueMicrotask: (run: () => void) => void Promise.resolve().then(run),
  },
  AppState: withConstants(
    { initialAppState: 'active' },
    { getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: 'active' }) },
  ),
  Appearance: quietModule({ getColorScheme: () => 'light' }),
  BlobModule: withConstants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
  Clipboard: quietModule(),
  DeviceEventManager: quietModule(),
  ExceptionsManager: quietModule(),
  I18nManager: withConstants({ isRTL: false, localeIdentifier: 'en_US' }),
  ImageLoader: quietModule(),
  KeyboardObserver: quietModule(),
  NativeAnimatedModule: quietModule(),
  NativeDOMCxx: quietModule(domModule),
  NativeAnimatedTurboModule: quietModule(),
  ShareModule: quietModule(),
  SoundManager: quietModule(),
  StatusBarManager: withConstants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  UIManager: quietModule(),
  Vibration: quietModule(),
})
