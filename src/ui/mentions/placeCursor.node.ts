/** The fields of tests have no cursor. */
export const placeCursor = (): void => {}
export const showCursor = (): void => {}
