import type { NextTurn } from './types'

// Looked up at each call, so that a test's fake clock also drives these turns.
export const nextTurn: NextTurn = (run) => {
  setImmediate(run)
}
