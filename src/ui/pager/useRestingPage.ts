import { useEffect, useRef } from 'react'

/** Without a scroll event for so long, the pages have come to rest. */
export const REST_TIME = 80

/** Tells which page is shown once a pager has come to rest. Not every platform says so itself. */
export function useRestingPage(onPageShown: (index: number) => void): (pages: number) => void {
  const latest = useRef(onPageShown)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const frame = useRef(0)
  const forget = () => {
    clearTimeout(timer.current)
    cancelAnimationFrame(frame.current)
  }
  useEffect(() => {
    latest.current = onPageShown
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the pager goes
  useEffect(() => forget, [])
  return (pages) => {
    const index = Math.round(pages)
    forget()
    // Between two pages, a finger still holds them.
    if (Math.abs(pages - index) > 0.02) return
    // On a busy device the next event may be late: it comes before the next frame.
    timer.current = setTimeout(() => {
      frame.current = requestAnimationFrame(() => latest.current(index))
    }, REST_TIME)
  }
}
