export interface BackButton {
  /** The newest listener is asked first; one that returns true keeps the others from hearing of it. */
  addListener(handler: () => boolean): () => void
  /** Asks the listeners as if the button were pressed: true when one of them has taken it. */
  press(): boolean
  /** Whether somebody waits for it. */
  isAwaited(): boolean
  /** Calls back when somebody begins to wait for it, and when nobody does any more. */
  onAwaited(callback: () => void): () => void
}
