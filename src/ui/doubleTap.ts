export type TapKind = 'SINGLE_TAP' | 'DOUBLE_TAP'

const WINDOW = 300

/** One for the whole app: taps on two places that follow each other also make a double tap. */
let pending: ReturnType<typeof setTimeout> | null = null

/** Tells a handler whether a tap is the second of two. The first one doesn't wait for another. */
export function doubleTap<Event>(
  handler: (event: Event, kind: TapKind) => void,
): (event: Event) => void {
  return (event) => {
    if (pending !== null) {
      clearTimeout(pending)
      pending = null
      handler(event, 'DOUBLE_TAP')
      return
    }
    handler(event, 'SINGLE_TAP')
    pending = setTimeout(() => {
      pending = null
    }, WINDOW)
  }
}
