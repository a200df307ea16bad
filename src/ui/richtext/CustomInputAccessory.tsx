import type { ReactNode } from 'react'
import { KeyboardBar } from '../widgets/KeyboardBar'

/** A bar at the bottom edge for the buttons of an input, above the keyboard while that is open. */
export const CustomInputAccessory = ({ children }: { children: ReactNode }) => (
  <KeyboardBar>{children}</KeyboardBar>
)
