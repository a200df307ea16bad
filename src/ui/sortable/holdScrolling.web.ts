import type { HoldScrolling } from './types'

/** Keeps a browser from taking part in a drag: by scrolling, selecting text or letting go. */
export const holdScrolling: HoldScrolling = (area) => {
  const view = area as unknown as HTMLElement | null
  const end = new AbortController()
  const { signal } = end
  let isHeld = false
  const prevent = (event: Event) => {
    if (isHeld && event.cancelable) event.preventDefault()
  }
  const stop = (event: Event) => {
    if (isHeld) event.stopPropagation()
  }
  const followTarget = ({ target }: Event) =>
    target?.addEventListener('touchmove', prevent, { passive: false, signal })

  view?.addEventListener('touchmove', prevent, { passive: false, signal })
  view?.addEventListener('selectstart', prevent, { signal })
  // The touched row may leave the page before the touch ends, and its events with it.
  view?.addEventListener('touchstart', followTarget, { passive: true, signal })
  // A row that changes places loses the pointer for a moment. That doesn't end the drag.
  view?.addEventListener('lostpointercapture', stop, { capture: true, signal })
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
