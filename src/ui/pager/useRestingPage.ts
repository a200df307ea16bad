import { useEffect, useRef } from 'react'

/** Without a scroll event for so long, the pages have come to rest. */
const REST_TIME = 80

/** Tells which page is shown once a pager has come to rest. Not every platform says so itself. */
export function useRestingPage(onPageShown: (index: number) => void): (pages: number) => void {
  const latest = useRef(onPageShown)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    latest.current = onPageShown
  })
  useEffect(() => () => clearTimeout(timer.current), [])
  return (pages) => {
    const index = Math.round(pages)
    clearTimeout(timer.current)
    // Between two pages, a finger still holds them.
    if (Math.abs(pages - index) > 0.02) return
    timer.current = setTimeout(() => latest.current(index), REST_TIME)
  }
}
