import type { ScrollView } from 'react-native'

/** Longer than a browser takes to turn a page after the finger has left it. */
const TURN_TIME = 500

/** Stops pages that a finger has sent on their way, for them to go elsewhere. Browsers don't by themselves. */
export function endTurn(scroller: ScrollView | null, goOn: () => void): void {
  const view = scroller?.getScrollableNode() as HTMLElement | undefined
  if (!view) return
  const release = () => {
    view.style.overflowX = ''
  }
  view.style.overflowX = 'hidden'
  view.addEventListener('pointerdown', release, { once: true })
  setTimeout(release, TURN_TIME)
  // What the last move added comes with the next frame.
  requestAnimationFrame(() => requestAnimationFrame(goOn))
}
