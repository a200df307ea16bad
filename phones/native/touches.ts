import { after, now } from './engine'
import { sendEvent, type View } from './views'

/** Shorter ones could be the beginning of a scroll, so the app waits this long with its answer. */
const PRESS = 150

/** Two presses within less would be a double press. */
const PAUSE = 1000

let lastPress = 0

function touch(view: View, type: string, timestamp: number, isDown: boolean): void {
  const place = { pageX: 5, pageY: 5, locationX: 5, locationY: 5 }
  const finger = { identifier: 0, target: view.tag, timestamp, ...place }
  sendEvent(view, type, { ...finger, touches: isDown ? [finger] : [], changedTouches: [finger] })
}

/** A finger on a view, and up again. It tells the app that it has taken its time since the last one. */
export function press(view: View): Promise<void> {
  lastPress = Math.max(now(), lastPress + PAUSE)
  touch(view, 'topTouchStart', lastPress, true)
  return new Promise((done) => {
    after(PRESS, () => {
      touch(view, 'topTouchEnd', lastPress + PRESS, false)
      done()
    })
  })
}

/** Puts a text into a field, in the place of what stood there. */
export function type(view: View, text: string): void {
  sendEvent(view, 'topFocus')
  sendEvent(view, 'topChange', { text, eventCount: 1 })
}
