// The slash names the package; without it, tools take Node's own module.
import { Buffer } from 'buffer/'

type Run = (...args: unknown[]) => void

/** Puts what libraries made for Node look for on the global object. */
export function installGlobals(): void {
  const existing = (globalThis as { process?: object }).process
  const nextTick = (run: Run, ...args: unknown[]) => queueMicrotask(() => run(...args))
  Object.assign(globalThis, { Buffer, process: { env: {}, version: '', nextTick, ...existing } })
}
