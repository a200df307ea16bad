import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { toElement } from '../../../../ui/kit/focus/toElement'
import { getNameId } from './BranchNames'

/** Whether the user goes about by keyboard. This runs when a branch is chosen for the first time. */
let isByKeys = document.querySelector(':focus-visible') !== null
for (const type of ['keydown', 'pointerdown']) {
  const note = ({ target }: Event) => {
    // Everybody writes with keys.
    if (!(target instanceof HTMLInputElement)) isByKeys = type === 'keydown'
  }
  document.addEventListener(type, note, true)
}

/** Leads the keyboard from a branch to its tools, and back when they go. */
export function useToolFocus(tools: RefObject<View | null>, id: string): void {
  const latest = useRef(id)
  useLayoutEffect(() => {
    latest.current = id
    const first = toElement(tools.current)?.querySelector('button')
    if (isByKeys) first?.focus({ preventScroll: true })
  }, [id, tools])
  useLayoutEffect(() => {
    const element = toElement(tools.current)
    return () => {
      if (!element?.contains(document.activeElement)) return
      // The name of a new branch comes after its tools.
      document.getElementById(getNameId(latest.current))?.focus({ preventScroll: true })
    }
  }, [tools])
}
