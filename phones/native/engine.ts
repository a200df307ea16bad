import { Buffer } from 'node:buffer'
import { performance } from 'node:perf_hooks'
import * as nodeTimers from 'node:timers'

/** What the native side hands to the app's JavaScript: its functions, modules and values by name. */
export type Members = Record<string, unknown>

export const globals = globalThis as unknown as Members

export interface EngineEvents {
  /** An error that ends the app on a real phone. */
  onCrash: (error: unknown) => void
  onLog: (level: 'trace' | 'info' | 'warn' | 'error', text: string) => void
}

const LEVELS = ['trace', 'info', 'warn', 'error'] as const

/** Members of V8 that the phones' engine lacks, so that nobody relies on them. */
const UNKNOWN = ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'FinalizationRegistry']
const KNOWN_INTL = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales']

let events: EngineEvents
let hasEnded = false

/** Everything that calls the app's JavaScript from outside comes through here. */
export function enterApp(run: () => void): void {
  if (hasEnded) return
  try {
    run()
  } catch (error) {
    events.onCrash(error)
  }
}

/** The process is gone: nothing that it had begun comes back to it. */
export function endApp(): void {
  hasEnded = true
}

export const now = (): number => performance.now()

export function later(run: () => void): void {
  nodeTimers.setImmediate(() => enterApp(run))
}

export function after(milliseconds: number, run: () => void): number {
  return Number(nodeTimers.setTimeout(() => enterApp(run), milliseconds))
}

const stopTimer = (id?: number): void => nodeTimers.clearTimeout(id)

type Callback = (...args: unknown[]) => void

const timers = {
  setTimeout: (run: Callback, delay = 0, ...args: unknown[]) => after(delay, () => run(...args)),
  setInterval: (run: Callback, delay = 0, ...args: unknown[]) =>
    Number(nodeTimers.setInterval(() => enterApp(() => run(...args)), delay)),
  clearTimeout: stopTimer,
  clearInterval: stopTimer,
  requestAnimationFrame: (run: (time: number) => void) => after(16, () => run(now())),
  cancelAnimationFrame: stopTimer,
}

/** The globals that stand in every phone's engine before the app's code runs. */
export function installEngine(listener: EngineEvents): void {
  events = listener
  for (const name of UNKNOWN) delete globals[name]
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!KNOWN_INTL.includes(name)) delete (Intl as unknown as Members)[name]
  }
  Object.assign(globals, timers, {
    TextEncoder: Utf8Encoder,
    nativePerformanceNow: now,
    nativeLoggingHook: (text: string, level: number) =>
      events.onLog(LEVELS[level] ?? 'error', String(text)),
    HermesInternal: {
      hasPromise: () => true,
      useEngineQueue: () => true,
      getRuntimeProperties: () => ({}),
    },
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$isRuntimeReady: () => true,
    RN$hasHandledFatalException: () => false,
    RN$notifyOfFatalException() {},
    RN$handleException(error: unknown, isFatal: boolean) {
      // What isn't fatal was only logged.
      if (isFatal) events.onCrash(error)
      return true
    },
  })
}

/** Its results must be made of this engine's own arrays. */
class Utf8Encoder {
  readonly encoding = 'utf-8'

  encode(text = ''): Uint8Array {
    return new Uint8Array(Buffer.from(text))
  }
}
