import { useDeferredValue } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useLiveData } from '../../ui/base/useLiveData'
import type { Board } from '../../ui/boards/types'
import { scale } from '../../ui/kit/scale'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'
import { RecentBoard } from './RecentBoard'
import { RecentBoardsData } from './RecentBoardsData'

const GAP = 16
const MIN_CARD_WIDTH = scale(400)
const NO_BOARDS: readonly Board[] = []

/** Cards of the boards that the user opened last, in as many columns as there is room for. */
export function RecentBoards({ maxWidth }: { maxWidth: number }) {
  const { t } = useTranslation()
  const { width } = useWindowDimensions()
  const recentBoards = useLiveData(RecentBoardsData)
  // The start is over once the rest of the screen is there, so the cards come a moment later.
  const boards = useDeferredValue(recentBoards, NO_BOARDS)
  if (boards.length === 0) return null
  const room = Math.min(width, maxWidth) - 2 * GAP
  const columns = Math.max(1, Math.floor((room + GAP) / (MIN_CARD_WIDTH + GAP)))
  const cardWidth = (room - (columns - 1) * GAP) / columns
  return (
    <View style={styles.section}>
      <Text role="heading" style={typography.subtitle1}>
        {t('Recently opened')}
      </Text>
      <View style={styles.cards}>
        {boards.map((board) => (
          <View key={board.id} style={{ width: Math.floor(cardWidth) }}>
            <RecentBoard board={board} />
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 12, padding: GAP },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
})
