import type { ReactNode } from 'react'
import { Portal } from 'react-native-paper'
import { useCarriedContexts } from './carriedContexts'

/** Draws its children above the whole app; they cover it or stand where their style puts them. */
export function DialogOverlay({ children }: { children: ReactNode }) {
  const carry = useCarriedContexts()
  return <Portal>{carry(children)}</Portal>
}
