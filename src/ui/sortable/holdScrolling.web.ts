import type { HoldScrolling } from './types'

/** Keeps a browser from scrolling or selecting text while a row is dragged. */
export const holdScrolling: HoldScrolling = (area) => {
  const view = area as unknown as HTMLElement | null
  const end = new AbortController()
  let isHeld = false
  const prevent = (event: Event) => {
    if (isHeld && event.cancelable) event.preventDefault()
  }
  const options = { passive: false, signal: end.signal }
  view?.addEventListener('touchmove', prevent, options)
  view?.addEventListener('selectstart', prevent, options)
  view?.addEventListener(
    'touchstart',
    // The touched row may leave the page before the touch ends, and its events with it.
    ({ target }) => target?.addEventListener('touchmove', prevent, options),
    { passive: true, signal: end.signal },
  )
  return {
    hold() {
      isHeld = true
    },
    release() {
      isHeld = false
    },
    dispose: () => end.abort(),
  }
}
