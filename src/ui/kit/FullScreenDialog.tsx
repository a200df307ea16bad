import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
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
      {isCard ? <Card {...page} /> : <Page {...page} />}
    </Layer>
  )
}

/** Of the window's height, for a card. */
const MOST = '80%' as const

type PageProps = Omit<FullScreenDialogProps, 'isVisible' | 'onClose' | 'label'>

function Page({ from = 'bottom', ...content }: PageProps) {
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
      <PageContent {...content} />
    </Animated.View>
  )
}

const PageContent = ({ toolbar, isScrollable = true, children }: Omit<PageProps, 'from'>) => (
  <>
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
  </>
)

/** The card keeps clear of the edges by itself. */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 }

function Card({ from = 'bottom', ...content }: PageProps) {
  const { colors } = useTheme()
  const keyboard = useKeyboard()
  const entrance = usePageEntrance(from)
  // What scrolls by itself has no height of its own.
  const height = content.isScrollable === false ? { height: MOST } : { maxHeight: MOST }
  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <View style={[styles.around, { paddingBottom: keyboard.height }]}>
        <Animated.View
          style={[styles.card, height, { backgroundColor: colors.background }, entrance]}
        >
          <PageContent {...content} />
        </Animated.View>
      </View>
    </SafeAreaInsetsContext>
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
  // A card is as high as this; a page is filled by it.
  scrolled: { flexGrow: 1, flexShrink: 1 },
  // A press beside the card would lose what is being filled in.
  around: { flex: 1, justifyContent: 'center' },
  card: { ...column.text, borderRadius: radius.card, overflow: 'hidden' },
})
