import type { ReactNode } from 'react'
import { Dimensions } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'

// Without any, nothing would be drawn until the window has been measured.
const FIRST_METRICS = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}

/** Tells what it holds how much of each side lies under notches and the device's own bars. */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={FIRST_METRICS}>{children}</SafeAreaProvider>
)
