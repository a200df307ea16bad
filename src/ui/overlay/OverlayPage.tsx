import type { ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { NO_INSETS } from '../kit/FullScreenDialog'
import { column, radius } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import { useHasRoom } from '../kit/window/useHasRoom'

interface OverlayPageProps {
  /** How far it has come. */
  opacity: Animated.Value
  children: ReactNode
}

/** Takes the whole screen of a phone. In larger windows it is a card in the middle, as other such dialogs are. */
export function OverlayPage({ opacity, children }: OverlayPageProps) {
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const isCard = useHasRoom()
  const ground = isCard && [styles.around, { backgroundColor: colors.backdrop, opacity }]
  return (
    <SafeAreaInsetsContext value={isCard ? NO_INSETS : insets}>
      <Animated.View style={[styles.page, ground]}>
        <View style={isCard ? styles.card : styles.page}>{children}</View>
      </Animated.View>
    </SafeAreaInsetsContext>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  around: { justifyContent: 'center' },
  card: {
    ...column.text,
    height: '80%',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
})
