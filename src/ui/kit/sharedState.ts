import { useSyncExternalStore } from 'react'

/** One value for the whole app, which any code may set and any component may show. */
export interface SharedState<Value> {
  get(): Value
  set(value: Value): void
  subscribe(listener: () => void): () => void
}

export function createSharedState<Value>(initial: Value): SharedState<Value> {
  const listeners = new Set<() => void>()
  let current = initial
  return {
    get: () => current,
    set(value) {
      current = value
      for (const listener of [...listeners]) listener()
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

export function useSharedState<Value>(state: SharedState<Value>): Value {
  return useSyncExternalStore(state.subscribe, state.get)
}
