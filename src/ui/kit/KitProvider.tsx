import './keepFocus'
import './pageKeys'
import './pageStyle'
import type { ReactNode } from 'react'
import { Dimensions, StyleSheet } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { ContentBehind } from './ContentBehind'
import { GestureRoot } from './GestureRoot'
import { MessageHost } from './MessageHost'
import { OverlayHost } from './OverlayHost'
import { pressGuard } from './skipDoublePress'
import { TooltipHost } from './TooltipHost'

// Without any, nothing would be drawn until the window has been measured.
const FIRST_METRICS = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}

interface KitProviderProps {
  /** Drawn above the dialogs of the app, and below its short messages. */
  above?: ReactNode
  children: ReactNode
}

/** Stands once around the whole app: overlays, gestures, toasts and tooltips. */
export function KitProvider({ above, children }: KitProviderProps) {
  return (
    <GestureRoot style={styles.root} {...pressGuard}>
      <SafeAreaProvider initialMetrics={FIRST_METRICS}>
        <OverlayHost>
          <ContentBehind>{children}</ContentBehind>
        </OverlayHost>
        {above}
        <TooltipHost />
        <MessageHost />
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ root: { flex: 1 } })
