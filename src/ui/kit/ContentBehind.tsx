import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { createSharedState, useSharedState } from './sharedState'

const openLayers = createSharedState(0)

/** Tells that something modal covers the app, until the returned function is called. */
export function hideContentBehind(): () => void {
  openLayers.set(openLayers.get() + 1)
  return () => openLayers.set(openLayers.get() - 1)
}

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

const justUncovered = createSharedState(false)
let timer: ReturnType<typeof setTimeout> | undefined

/**
 * For a page that has covered the app, once it goes: its buttons lay over others, which miss the second
 * half of a double press. Else the one that closes it would also lead back.
 */
export function skipSecondPress(): void {
  clearTimeout(timer)
  justUncovered.set(true)
  timer = setTimeout(() => justUncovered.set(false), SETTLED)
}

/** The app under its dialogs. Android's screen readers would go on reading it; others know better. */
export function ContentBehind({ children }: { children: ReactNode }) {
  const isCovered = useSharedState(openLayers) > 0
  const isSettling = useSharedState(justUncovered)
  const isHidden = Platform.OS === 'android' && isCovered
  return (
    <View
      importantForAccessibility={isHidden ? 'no-hide-descendants' : 'auto'}
      style={[styles.content, isSettling && styles.settling]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 }, settling: { pointerEvents: 'none' } })
