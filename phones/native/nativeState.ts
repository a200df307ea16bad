const states = new WeakMap<object, unknown>()

/**
 * An object for the app's JavaScript that shows nothing of what the native side keeps with it, as on a
 * phone: what copies or compares objects finds an empty one.
 */
export function createHandle<State>(state: State, members: object = {}): object {
  const handle = { ...members }
  keepState(handle, state)
  return handle
}

export const keepState = (handle: object, state: unknown): void => void states.set(handle, state)

export const stateOf = <State>(handle: object): State => states.get(handle) as State

export function shareState(from: object, to: object): void {
  if (states.has(from)) keepState(to, states.get(from))
}
