import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'
import { isDragging } from '../kit/screen/useIsDragging'

/** How far the view was scrolled before and after. */
interface MouseSwipe {
  from: number
  to: number
}

/** There a mouse selects text: in fields, and in what people have written. */
const SELECTED = 'input, textarea, [contenteditable], [role=article] [dir]'

const SLOP = 8
/** Longer than the browser takes to turn a page. */
const TURN_TIME = 600

/**
 * Lets a mouse turn the pages of a scroll view, as fingers do without help. A view without pages of its
 * own width says with `onRelease` what follows.
 */
export function useMouseSwipe(
  scroller: RefObject<ScrollView | null>,
  onRelease?: (swipe: MouseSwipe) => void,
): void {
  useEffect(() => {
    const view = scroller.current?.getScrollableNode() as HTMLElement | undefined
    if (!view) return
    const press = ({ pointerType, button, clientX, target }: PointerEvent) => {
      if (pointerType !== 'mouse' || button !== 0) return
      if ((target as Element).closest(SELECTED)) return
      const turnPage = (swipe: MouseSwipe) =>
        scroller.current?.scrollTo({ x: findPage(swipe, view.clientWidth), animated: true })
      followMouse(view, clientX, onRelease ?? turnPage)
    }
    view.addEventListener('pointerdown', press)
    return () => view.removeEventListener('pointerdown', press)
  }, [scroller, onRelease])
}

function findPage({ from, to }: MouseSwipe, width: number): number {
  const way = to - from
  const turn = Math.abs(way) > width / 5 ? Math.sign(way) : 0
  return (Math.round(from / width) + turn) * width
}

function followMouse(
  view: HTMLElement,
  startX: number,
  onRelease: (swipe: MouseSwipe) => void,
): void {
  const start = view.scrollLeft
  const end = new AbortController()
  const { signal } = end
  let way = 0
  const move = ({ clientX }: PointerEvent) => {
    if (way === 0 && (isDragging() || Math.abs(clientX - startX) < SLOP)) return
    way = startX - clientX
    Object.assign(view.style, { scrollSnapType: 'none', userSelect: 'none' })
    view.scrollLeft = start + way
  }
  const release = () => {
    end.abort()
    if (way === 0) return
    onRelease({ from: start, to: start + way })
    setTimeout(() => Object.assign(view.style, { scrollSnapType: '', userSelect: '' }), TURN_TIME)
    ignoreNextClick(view)
  }
  window.addEventListener('pointermove', move, { signal })
  window.addEventListener('pointerup', release, { signal })
  window.addEventListener('pointercancel', release, { signal })
}

/** The button under the mouse wasn't meant. */
export function ignoreNextClick(area: unknown): void {
  const view = area as HTMLElement
  const ignore = (event: Event) => event.stopPropagation()
  view.addEventListener('click', ignore, true)
  setTimeout(() => view.removeEventListener('click', ignore, true))
}
