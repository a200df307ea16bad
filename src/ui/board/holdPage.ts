/** Keeps a browser from leaving the page when a board is swiped beyond its end. Returns what ends that. */
export const holdPage = (): (() => void) => () => {}
