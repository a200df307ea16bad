export interface KeyboardState {
  isOpen: boolean
  /** How much of the window's lower end is covered: by the keyboard and by the app's bar on top of it. */
  height: number
  /** How much of that is the bar. */
  barHeight: number
}

export interface KeyboardFacility {
  getState(): KeyboardState
  /** Hears of every opening, closing and change of height, and when a page with an open keyboard gets another size. */
  addListener(handler: (state: KeyboardState) => void): () => void
  /** The app draws a bar of this height on top of the keyboard, or none any more. */
  setBarHeight(height: number): void
  dismiss(): void
}
