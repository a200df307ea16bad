import { enterApp, globals } from './engine'

type Callable = Record<string, (...args: unknown[]) => unknown>

const modules = new Map<string, () => Callable>()

/** Modules of the app's JavaScript that the native side calls. */
export function installCallableModules(): void {
  globals.RN$registerCallableModule = (name: string, create: () => Callable) =>
    void modules.set(name, create)
}

export function callModule(name: string, method: string, ...args: unknown[]): void {
  enterApp(() =>
    modules
      .get(name)?.()
      [method]?.(...args),
  )
}

/** Tells all who listen in the app that something has happened on the device. */
export const tellApp = (event: string, payload?: unknown): void =>
  callModule('RCTDeviceEventEmitter', 'emit', event, payload)
