import type { ViewProps } from 'react-native'
import { announce } from '../kit/announce'
import { FIELDS } from '../kit/focusPlace'
import { theme } from '../kit/theme'
import type { Way } from './types'

const WAYS: Partial<Record<string, Way>> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
}

/** Without Shift, a browser goes a page back. */
const KEYS = Object.keys(WAYS).map((key) => `Alt+Shift+${key}`)

type Move = (way: Way) => string | null

/** Lets the keyboard move what a mouse drags: one step for each arrow, with Alt and Shift. */
export function moveByKeys(move: Move, hasColumns: boolean): ViewProps {
  const keys = KEYS.slice(0, hasColumns ? 4 : 2).join(' ')
  const handlers = {
    // Screen readers tell the keys with the name of what has the focus.
    onFocus: ({ target }: { target: HTMLElement }) =>
      target.setAttribute('aria-keyshortcuts', keys),
    onKeyDown: (event: KeyboardEvent) => {
      const way = event.altKey && event.shiftKey && WAYS[event.key]
      // In a text they select words.
      if (!way || (event.target as HTMLElement).matches(FIELDS)) return
      event.preventDefault()
      const place = move(way)
      if (!place) return
      // It glides there, or an alert says why it may not.
      setTimeout(() => {
        if (document.querySelector('dialog[open]')) return
        announce(place)
        document.activeElement?.scrollIntoView({ block: 'nearest' })
      }, theme.durations.page)
    },
  }
  return handlers as unknown as ViewProps
}
