/** Reports each time the app begins or ends to share the screen with another one. */
export type OnMultiWindowChange = (handler: (isInMultiWindowMode: boolean) => void) => void
