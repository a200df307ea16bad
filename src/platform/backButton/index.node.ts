import type { BackButton } from './types'

export type * from './types'

const handlers: (() => boolean)[] = []

/** A test presses it itself. */
export const backButton: BackButton = {
  addListener(handler) {
    handlers.push(handler)
    return () => handlers.splice(handlers.indexOf(handler), 1)
  },
  press: () => handlers.toReversed().some((handler) => handler()),
}
