import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NONE = { top: 0, left: 0, right: 0, bottom: 0 }

/** Browsers keep a page clear of a device's notches. To measure that would hold up the start. */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={NONE}>{children}</SafeAreaInsetsContext>
)
