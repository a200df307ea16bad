/** Runs the function on a later turn of the event loop, soon, and in the order of the calls. */
export type NextTurn = (run: () => void) => void
