import type { ReactNode } from 'react'
import {
  type DimensionValue,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layer } from './layers/Layer'
import { useEntrance } from './motion/useEntrance'
import { column, radius } from './tokens'
import { useTheme } from './useTheme'
import { useHasRoom } from './window/useHasRoom'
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
  /** Nothing is lost when it closes, so a press beside its card does that too. */
  isSafeToLeave?: boolean
  children: ReactNode
}

/** A dialog that takes the whole screen of a phone. In larger windows it is a card in the middle. */
export function FullScreenDialog({ isVisible, onClose, label, ...page }: FullScreenDialogProps) {
  const isCard = useHasRoom()
  return (
    <Layer
      isVisible={isVisible}
      onClose={() => onClose?.()}
      backdrop={isCard ? 'dimmed' : 'clear'}
      label={label}
    >
      <Page isCard={isCard} {...page} />
    </Layer>
  )
}

type PageProps = Omit<FullScreenDialogProps, 'isVisible' | 'onClose' | 'label'>

/** The same view in both cases: what is typed stays when a window gets another size. */
function Page({
  isCard,
  from = 'bottom',
  toolbar,
  isScrollable = true,
  isSafeToLeave = false,
  children,
}: PageProps & { isCard: boolean }) {
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const place = usePlace(isCard, isScrollable)
  const entrance = usePageEntrance(from)
  return (
    <SafeAreaInsetsContext value={isCard ? NO_INSETS : insets}>
      <View
        pointerEvents={isSafeToLeave ? 'box-none' : 'auto'}
        style={[styles.around, place.around]}
      >
        <Animated.View style={[place.page, { backgroundColor: colors.background }, entrance]}>
          {toolbar}
          {isScrollable ? (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              style={styles.scrolled}
              contentContainerStyle={column.text}
            >
              {children}
            </ScrollView>
          ) : (
            <View style={styles.content}>{children}</View>
          )}
        </Animated.View>
      </View>
    </SafeAreaInsetsContext>
  )
}

/** A card keeps clear of the edges by itself. */
export const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 }

interface Place {
  around?: ViewStyle
  page: ViewStyle[]
}

function usePlace(isCard: boolean, isScrollable: boolean): Place {
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboard()
  // The keyboard covers the lower edge.
  const paddingBottom = Math.max(insets.bottom, keyboard.height)
  if (!isCard) {
    const sides = { paddingBottom, paddingLeft: insets.left, paddingRight: insets.right }
    return { page: [styles.page, sides] }
  }
  const most: DimensionValue = keyboard.height > 0 ? '100%' : '80%'
  // What scrolls by itself has no height of its own.
  const height = isScrollable ? { maxHeight: most } : { height: most }
  return { around: { paddingTop: insets.top, paddingBottom }, page: [styles.card, height] }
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
  // A card is as high as this; a page is filled by it.
  scrolled: { flexGrow: 1, flexShrink: 1 },
  around: { flex: 1, justifyContent: 'center' },
  card: { ...column.text, borderRadius: radius.card, overflow: 'hidden' },
})
