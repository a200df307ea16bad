import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layer } from './layers/Layer'
import { useEntrance } from './motion/useEntrance'
import { column } from './tokens'
import { useTheme } from './useTheme'
import { useKeyboard } from './window/useKeyboard'

interface FullScreenDialogProps {
  isVisible: boolean
  /** The user wants to leave, by the back button. Called without arguments. */
  onClose?: () => void
  label?: string
  /** The edge or corner that it comes in from. */
  from?: 'bottom' | 'top' | 'topRight'
  /** Stands above the content and never scrolls; as a rule a `TopBar`. */
  toolbar?: ReactNode
  /** Off, for contents that scroll by themselves, which then keep to the middle with `column`. */
  isScrollable?: boolean
  children: ReactNode
}

/** A dialog that takes the whole screen. */
export function FullScreenDialog({ isVisible, onClose, label, ...page }: FullScreenDialogProps) {
  return (
    <Layer isVisible={isVisible} onClose={() => onClose?.()} backdrop="clear" label={label}>
      <Page {...page} />
    </Layer>
  )
}

type PageProps = Omit<FullScreenDialogProps, 'isVisible' | 'onClose' | 'label'>

function Page({ from = 'bottom', toolbar, isScrollable = true, children }: PageProps) {
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboard()
  const entrance = usePageEntrance(from)
  const sides = {
    paddingBottom: Math.max(insets.bottom, keyboard.height),
    paddingLeft: insets.left,
    paddingRight: insets.right,
  }
  return (
    <Animated.View style={[styles.page, sides, { backgroundColor: colors.background }, entrance]}>
      {toolbar}
      {isScrollable ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.content}
          contentContainerStyle={column.text}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={styles.content}>{children}</View>
      )}
    </Animated.View>
  )
}

function usePageEntrance(from: NonNullable<PageProps['from']>) {
  const { height } = useWindowDimensions()
  const { durations } = useTheme()
  const progress = useEntrance(durations.page)
  return useAnimatedStyle(() => {
    if (from === 'topRight') return { transform: [{ scale: progress.value }] }
    const distance = from === 'top' ? -height : height
    return { transform: [{ translateY: (1 - progress.value) * distance }] }
  })
}

const styles = StyleSheet.create({
  page: { flex: 1, transformOrigin: 'top right' },
  content: { flex: 1 },
})
