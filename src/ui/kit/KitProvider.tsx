import './keepFocus'
import './pageKeys'
import './pageStyle'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { ContentBehind } from './ContentBehind'
import { GestureRoot } from './GestureRoot'
import { MessageHost } from './MessageHost'
import { OverlayHost } from './OverlayHost'
import { SafeArea } from './SafeArea'
import { pressGuard } from './skipDoublePress'
import { TooltipHost } from './TooltipHost'

interface KitProviderProps {
  /** Drawn above the dialogs of the app, and below its short messages. */
  above?: ReactNode
  children: ReactNode
}

/** Stands once around the whole app: overlays, gestures, toasts and tooltips. */
export function KitProvider({ above, children }: KitProviderProps) {
  return (
    <GestureRoot style={styles.root} {...pressGuard}>
      <SafeArea>
        <OverlayHost>
          <ContentBehind>{children}</ContentBehind>
        </OverlayHost>
        {above}
        <TooltipHost />
        <MessageHost />
      </SafeArea>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ root: { flex: 1 } })
