import { useEffect } from 'react'

/** Browsers say it by the role of its text, which may come where there is no room for it, as beside a keyboard. */
export function useSpokenError(text: unknown, id?: string): void {
  useEffect(() => {
    const note = text ? (id ?? document.activeElement?.getAttribute('aria-describedby')) : null
    if (note) document.getElementById(note)?.scrollIntoView({ block: 'nearest' })
  }, [text, id])
}
