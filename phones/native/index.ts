import { createAnimationModules } from './animations'
import { callModule, installCallableModules, tellApp } from './appEvents'
import { endApp, globals, installEngine, type Members } from './engine'
import { installExpo } from './expo'
import { createNetworkModules, unanswered } from './network'
import type { PhoneOptions } from './PhoneOptions'
import { createPackageModules } from './packages'
import { createReactNativeModules } from './reactNative'
import { installScheduler } from './scheduler'
import { press, type } from './touches'
import { getViews, installViews, sendEvent, type View } from './views'

export type { PhoneOptions } from './PhoneOptions'
export type { View } from './views'

/** A phone's native side around one start of the app. */
export interface NativeSide {
  /** What is drawn, from the outermost views on. */
  readonly views: View[]
  /** Whether the app waits for an answer from the network. */
  readonly isWaiting: boolean
  press: typeof press
  type: typeof type
  /** Tells the app what has happened to a view. */
  sendEvent: typeof sendEvent
  /** Tells the app what has happened on the device. */
  tellApp: typeof tellApp
  /** Shows the app's root view. */
  showApp(name: string): void
  endApp(): void
}

/** Puts everything in place that the app's code expects of a phone, before it runs. */
export function createNativeSide(options: PhoneOptions): NativeSide {
  installEngine(options)
  installScheduler()
  installViews(options.onDraw)
  installCallableModules()
  installExpo(options)
  const modules: Record<string, Members> = {
    ...createReactNativeModules(options),
    ...createNetworkModules(options.system),
    ...createAnimationModules(),
    ...createPackageModules(options),
  }
  globals.nativeModuleProxy = modules
  globals.__turboModuleProxy = (name: string) => modules[name] ?? null
  return {
    get views() {
      return getViews()
    },
    get isWaiting() {
      return unanswered.size > 0
    },
    press,
    type,
    sendEvent,
    tellApp,
    showApp: (name) =>
      callModule('AppRegistry', 'runApplication', name, { rootTag: 1, initialProps: {} }),
    endApp,
  }
}
