import { randomFillSync, randomUUID } from 'node:crypto'
import { applePushes, shareModule } from './arrivals'
import { after, globals } from './engine'
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expoClasses'
import { createFileModule, createSecretsModule, safeFiles } from './files'
import { fetchModule } from './network'
import type { PhoneOptions } from './PhoneOptions'
import { createPictureModule } from './pictures'
import { quietModule } from './quietModule'

const randomBytes = (length: number) => randomFillSync(new Uint8Array(length))

const cryptoModule = {
  getRandomValues: (values: Uint8Array) => randomFillSync(values),
  getRandomBytes: randomBytes,
  getRandomBytesAsync: async (length: number) => randomBytes(length),
  randomUUID,
}

const cryptoClasses = {
  EncryptionKey: class extends SharedObject {},
  SealedData: class extends SharedObject {},
}

const localization = {
  getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
  getCalendars: () => [{ timeZone: 'UTC' }],
}

const DEVICES = {
  android: { manufacturer: 'Google', modelName: 'Pixel 9', osName: 'Android', osVersion: '16' },
  ios: { manufacturer: 'Apple', modelName: 'iPhone 16', osName: 'iOS', osVersion: '26.0' },
}

const APPLICATION = {
  applicationId: 'app.tovra.client',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  getAndroidId: () => 'phone',
  getIosIdForVendorAsync: async () => 'phone',
}

/** The project's own module for Android (`modules/background-timers`). */
class BackgroundTimers extends NativeModule {
  private readonly running = new Set<number>()

  start(id: number, delay: number): void {
    this.running.add(id)
    after(delay, () => {
      if (this.running.delete(id)) this.emit('end', { id })
    })
  }

  stop(id: number): void {
    this.running.delete(id)
  }
}

/** A row a module. One that only exists for the app to find it has no members. */
function createModules({ system, folder, manifest }: PhoneOptions): Record<string, object> {
  return {
    ...(system === 'android'
      ? { BackgroundTimers: new BackgroundTimers(), KeyboardFiles: {} }
      : { ApplePushes: applePushes, ExpoAppleAuthentication: {} }),
    ExponentConstants: { manifest: JSON.stringify(manifest), executionEnvironment: 'bare' },
    FileSystem: createFileModule(folder),
    SafeFiles: safeFiles,
    ExpoSecureStore: createSecretsModule(folder),
    ExpoFetchModule: fetchModule,
    ExpoCrypto: cryptoModule,
    ExpoCryptoAES: cryptoClasses,
    ExpoLocalization: localization,
    ExpoDevice: { ...DEVICES[system], deviceType: 1, isDevice: true, platformApiLevel: 36 },
    ExpoApplication: APPLICATION,
    ExpoSharing: shareModule,
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoClipboard: {},
    ExpoDocumentPicker: { getDocumentAsync: async () => ({ canceled: true, assets: null }) },
    ExpoImageManipulator: createPictureModule(folder),
    ExpoKeepAwake: {},
    ExpoScreenOrientation: {},
    ExpoSplashScreen: {},
    ExpoStoreReview: {},
    ExpoWebBrowser: {},
  }
}

/** Expo's own way to native modules, and what it has in place of classes. */
export function installExpo(options: PhoneOptions): void {
  const modules = Object.entries(createModules(options)).map(([name, members]) => {
    const module = members instanceof NativeModule ? members : new NativeModule()
    return [name, quietModule(Object.assign(module, members))]
  })
  globals.expo = {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    modules: Object.fromEntries(modules),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    uuidv4: randomUUID,
    installOnUIRuntime() {},
  }
}
