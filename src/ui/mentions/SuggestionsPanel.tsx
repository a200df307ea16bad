import { type ReactElement, useEffect, useRef, useState } from 'react'
import {
  Animated,
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useFoundCount } from '../fields/useFoundCount'
import { KEEPS_FOCUS } from '../kit/focus/typingFocus'
import { useBackButton } from '../kit/screen/useBackButton'
import { Text } from '../widgets/Text'
import { useSuggestionKeys } from './useSuggestionKeys'

/** How many times what is seen is drawn: of hundreds of people, nobody looks at more than the first. */
const WINDOW = 7

interface SuggestionsPanelProps<Suggestion> {
  height: Animated.Value
  suggestions: readonly Suggestion[]
  horizontal: boolean
  rowHeight: number
  keyExtractor?: FlatListProps<Suggestion>['keyExtractor']
  renderRow: (row: ListRenderItemInfo<Suggestion>) => ReactElement | null
  /** Stands in it while there are no suggestions. */
  renderEmpty?: () => ReactElement
  onClose: () => void
  style?: StyleProp<ViewStyle>
}

/** The list that slides open above the field. */
export function SuggestionsPanel<Suggestion>({
  height,
  suggestions,
  horizontal,
  rowHeight,
  keyExtractor,
  renderRow,
  renderEmpty,
  onClose,
  style = styles.ground,
}: SuggestionsPanelProps<Suggestion>) {
  const { t } = useTranslation()
  const isOpen = useIsOpen(height)
  // Else the first press would close the dialog around the field, with all that was written.
  useBackButton(isOpen, onClose)
  const panel = useRef<View>(null)
  useSuggestionKeys(panel, isOpen)
  useFoundCount(isOpen ? '@' : '', suggestions.length)
  return (
    <Animated.View ref={panel} {...KEEPS_FOCUS} style={[styles.panel, style, { height }]}>
      {isOpen && (
        <FlatList
          data={suggestions}
          horizontal={horizontal}
          keyExtractor={keyExtractor}
          renderItem={renderRow}
          windowSize={WINDOW}
          // Else it draws more and more rows until it knows how high they are.
          getItemLayout={
            horizontal
              ? undefined
              : (_, index) => ({ length: rowHeight, offset: rowHeight * index, index })
          }
          ListEmptyComponent={
            renderEmpty?.() ?? <Text style={styles.loading}>{t('Loading…')}</Text>
          }
          keyboardShouldPersistTaps="handled"
          nestedScrollEnabled
        />
      )}
    </Animated.View>
  )
}

/** A closed panel keeps its entries from the keyboard and from screen readers. */
function useIsOpen(height: Animated.Value): boolean {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    const id = height.addListener(({ value }) => setIsOpen(value > 0))
    return () => height.removeListener(id)
  }, [height])
  return isOpen
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  ground: { backgroundColor: 'rgba(100,100,100,0.1)' },
  loading: { padding: 8 },
})
