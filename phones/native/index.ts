import { createAnimationModules } from './animations'
import { callModule, installCallableModules, tellApp } from './appEvents'
import { type Arrival, beginWith, receive } from './arrivals'
import { type DialogButton, getDialogButtons } from './dialogs'
import { endApp, globals, installEngine, type Members } from './engine'
import { installExpo } from './expo'
import { changeNetwork, closeConnections, createNetworkModules, isWaiting } from './network'
import { readTray } from './notifications'
import type { PhoneOptions } from './PhoneOptions'
import { createPackageModules } from './packages'
import { findPlace } from './places'
import { createReactNativeModules, turn } from './reactNative'
import { installScheduler } from './scheduler'
import { Hand, press, type } from './touches'
import { getViews, installViews, sendEvent, type View } from './views'

export type { Arrival } from './arrivals'
export type { DialogButton } from './dialogs'
export type { Point } from './gestures'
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
  /** Puts a hand over a view, for more than a press. */
  reachFor(view: View): Hand
  findPlace: typeof findPlace
  /** Tells the app what has happened to a view. */
  sendEvent: typeof sendEvent
  /** Tells the app what has happened on the device. */
  tellApp: typeof tellApp
  /** The buttons of the dialog that the system shows for the app; none while there is no dialog. */
  readonly dialogButtons: DialogButton[]
  receive(arrival: Arrival): void
  /** The titles of the notifications that Android shows for the app. */
  readonly tray: string[]
  changeNetwork(isThere: boolean): void
  /** Turns the phone by a quarter. */
  turn: typeof turn
  /** Closes the app's connections, as the system does while the app is in the background. */
  closeConnections(): void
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
  beginWith(options.system, options.arrival ?? {})
  installExpo(options)
  const modules: Record<string, Members> = {
    ...createReactNativeModules(options),
    ...createNetworkModules(options),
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
      return isWaiting()
    },
    press,
    type,
    reachFor: (view) => new Hand(view),
    findPlace,
    sendEvent,
    tellApp,
    get dialogButtons() {
      return getDialogButtons()
    },
    receive: (arrival) => receive(options.system, arrival),
    get tray() {
      return readTray()
    },
    changeNetwork: (isThere) => changeNetwork(options.system, isThere),
    turn,
    closeConnections: () => closeConnections(options.system),
    showApp: (name) =>
      callModule('AppRegistry', 'runApplication', name, { rootTag: 1, initialProps: {} }),
    endApp,
  }
}
