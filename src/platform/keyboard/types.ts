export interface KeyboardState {
  isOpen: boolean
  /** How much of the window's lower end the keyboard covers. */
  height: number
}

export interface KeyboardFacility {
  getState(): KeyboardState
  /** Hears of every opening, closing and change of height. */
  addListener(handler: (state: KeyboardState) => void): () => void
  dismiss(): void
}
