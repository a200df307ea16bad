import './pageStyle'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { PaperProvider } from 'react-native-paper'
import type { KitTheme } from './buildTheme'
import { ContentBehind } from './ContentBehind'
import { MessageHost } from './MessageHost'
import { OverlayHost } from './OverlayHost'
import { TooltipHost } from './TooltipHost'
import { theme as appTheme } from './theme'

export interface KitProviderProps {
  theme?: KitTheme
  /** Drawn above the dialogs of the app, and below its short messages. */
  above?: ReactNode
  children: ReactNode
}

/** Stands once around the whole app: theme, overlays, gestures, toasts and tooltips. */
export function KitProvider({ theme = appTheme, above, children }: KitProviderProps) {
  return (
    <GestureHandlerRootView style={styles.root}>
      <PaperProvider theme={theme}>
        <OverlayHost>
          <ContentBehind>{children}</ContentBehind>
        </OverlayHost>
        {above}
        <TooltipHost />
        <MessageHost />
      </PaperProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ root: { flex: 1 } })
