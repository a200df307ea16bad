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
    const press = (event: PointerEvent) => {
      if (event.pointerType === 'mouse' && event.button === 0) followMouse(view, event.clientX)
    }
    view.addEventListener('pointerdown', press)
    return () => view.removeEventListener('pointerdown', press)
  }, [scroller])
}

function followMouse(view: HTMLElement, startX: number): void {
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
    if (way !== 0) turnPage(view, start, way)
  }
  window.addEventListener('pointermove', move, { signal })
  window.addEventListener('pointerup', release, { signal })
  window.addEventListener('pointercancel', release, { signal })
}

function turnPage(view: HTMLElement, start: number, way: number): void {
  const width = view.clientWidth
  const turn = Math.abs(way) > width / 5 ? Math.sign(way) : 0
  view.scrollTo({ left: (Math.round(start / width) + turn) * width, behavior: 'smooth' })
  setTimeout(() => Object.assign(view.style, { scrollSnapType: '', userSelect: '' }), TURN_TIME)
  // The button under the mouse wasn't meant.
  const ignoreClick = (event: Event) => event.stopPropagation()
  view.addEventListener('click', ignoreClick, true)
  setTimeout(() => view.removeEventListener('click', ignoreClick, true))
}
