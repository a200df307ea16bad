import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'

const SLOP = 8
/** Longer than the browser takes to turn a page. */
const TURN_TIME = 600

/** Lets a mouse turn the pages of a scroll view, as fingers do without help. */
export function useMouseSwipe(scroller: RefObject<ScrollView | null>): void {
  useEffect(() => {
    const view = scroller.current?.getScrollableNode() as HTMLElement | undefined
    if (!view) return
    const press = ({ pointerType, button, clientX }: PointerEvent) => {
      if (pointerType !== 'mouse' || button !== 0) return
      followMouse(view, clientX, (x) => scroller.current?.scrollTo({ x, animated: true }))
    }
    view.addEventListener('pointerdown', press)
    return () => view.removeEventListener('pointerdown', press)
  }, [scroller])
}

function followMouse(view: HTMLElement, startX: number, glideTo: (x: number) => void): void {
  const start = view.scrollLeft
  const end = new AbortController()
  const { signal } = end
  let way = 0
  const move = ({ clientX }: PointerEvent) => {
    if (way === 0 && Math.abs(clientX - startX) < SLOP) return
    way = startX - clientX
    Object.assign(view.style, { scrollSnapType: 'none', userSelect: 'none' })
    view.scrollLeft = start + way
  }
  const release = () => {
    end.abort()
    if (way === 0) return
    const width = view.clientWidth
    const turn = Math.abs(way) > width / 5 ? Math.sign(way) : 0
    glideTo((Math.round(start / width) + turn) * width)
    setTimeout(() => Object.assign(view.style, { scrollSnapType: '', userSelect: '' }), TURN_TIME)
    ignoreNextClick(view)
  }
  window.addEventListener('pointermove', move, { signal })
  window.addEventListener('pointerup', release, { signal })
  window.addEventListener('pointercancel', release, { signal })
}

/** The button under the mouse wasn't meant. */
function ignoreNextClick(view: HTMLElement): void {
  const ignore = (event: Event) => event.stopPropagation()
  view.addEventListener('click', ignore, true)
  setTimeout(() => view.removeEventListener('click', ignore, true))
}
