type Reset = () => void

let resetRegistered: Reset = () => {}

/** The layout engine hands over how to forget the state of every map. */
export function registerPaperActions(actions: { reset: Reset }): void {
  resetRegistered = () => actions.reset()
}

/** What the sync core asks of the mind maps' layout engine. */
export const PaperActions = {
  /** Forgets every map's clipboard, selection and layout, as the maps themselves are replaced. */
  reset: (): void => resetRegistered(),
}
