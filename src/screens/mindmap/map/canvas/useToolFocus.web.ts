import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { toElement } from '../../../../ui/kit/toElement'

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
  const name = useRef<HTMLElement | null>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each branch
  useLayoutEffect(() => {
    const element = toElement(tools.current)
    name.current = element?.parentElement?.querySelector('[aria-selected="true"]') ?? null
    if (isByKeys) element?.querySelector('button')?.focus({ preventScroll: true })
  }, [id])
  useLayoutEffect(() => {
    const element = toElement(tools.current)
    return () => {
      if (element?.contains(document.activeElement)) name.current?.focus({ preventScroll: true })
    }
  }, [tools])
}
