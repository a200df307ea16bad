import type { ComponentType } from 'react'
import { useKeyboard } from './useKeyboard'

export interface WithKeyboard {
  isKeyboardOpen: boolean
}

/** Tells a class component whether the keyboard is open. */
export function withKeyboard<Props extends WithKeyboard>(Wrapped: ComponentType<Props>) {
  return function KeyboardWrapper(props: Omit<Props, keyof WithKeyboard>) {
    return <Wrapped {...({ ...props, isKeyboardOpen: useKeyboard().isOpen } as Props)} />
  }
}
