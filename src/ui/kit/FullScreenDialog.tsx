import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import Animated, { SlideInDown, SlideInUp, ZoomIn } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layer } from './Layer'
import { useKeyboard } from './useKeyboard'
import { useTheme } from './useTheme'

const ENTRANCES = { bottom: SlideInDown, top: SlideInUp, topRight: ZoomIn }

export interface FullScreenDialogProps {
  isVisible: boolean
  /** The user wants to leave, by the back button. Called without arguments. */
  onClose?: () => void
  label?: string
  /** The edge or corner that it comes in from. */
  from?: keyof typeof ENTRANCES
  /** Stands above the content and never scrolls; as a rule a `TopBar`. */
  toolbar?: ReactNode
  /** Off, for contents that scroll by themselves. */
  isScrollable?: boolean
  children: ReactNode
}

/** A dialog that takes the whole screen. */
export function FullScreenDialog({
  isVisible,
  onClose,
  label,
  from = 'bottom',
  toolbar,
  isScrollable = true,
  children,
}: FullScreenDialogProps) {
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboard()
  const sides = {
    paddingBottom: Math.max(insets.bottom, keyboard.height),
    paddingLeft: insets.left,
    paddingRight: insets.right,
  }
  return (
    <Layer isVisible={isVisible} onClose={() => onClose?.()} backdrop="clear" label={label}>
      <Animated.View
        entering={ENTRANCES[from].duration(220)}
        style={[styles.page, sides, { backgroundColor: colors.background }]}
      >
        {toolbar}
        {isScrollable ? (
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
            {children}
          </ScrollView>
        ) : (
          <View style={styles.content}>{children}</View>
        )}
      </Animated.View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, transformOrigin: 'top right' },
  content: { flex: 1 },
})
