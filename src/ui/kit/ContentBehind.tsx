import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { createSharedState, useSharedState } from './sharedState'

const openLayers = createSharedState(0)

/** Tells that something modal covers the app, until the returned function is called. */
export function hideContentBehind(): () => void {
  openLayers.set(openLayers.get() + 1)
  return () => openLayers.set(openLayers.get() - 1)
}

/** The app under its dialogs. Android's screen readers would go on reading it; others know better. */
export function ContentBehind({ children }: { children: ReactNode }) {
  const isCovered = useSharedState(openLayers) > 0
  const isHidden = Platform.OS === 'android' && isCovered
  return (
    <View
      importantForAccessibility={isHidden ? 'no-hide-descendants' : 'auto'}
      style={styles.content}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
