import { nextTurn } from '../platform/turn'

/** Lets all else that waits have its turn: touches, drawing, other work. */
export const passTurn = (): Promise<void> => new Promise((resolve) => nextTurn(resolve))
