import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useLiveData } from '../../ui/base/useLiveData'
import { partHeading } from '../../ui/kit/heading'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { CardGrid } from '../../ui/page/CardGrid'
import { Text } from '../../ui/widgets/Text'
import { RecentBoard } from './RecentBoard'
import { RecentBoardsData } from './RecentBoardsData'

const MIN_CARD_WIDTH = 400

/** Cards of the boards that the user opened last, in as many columns as there is room for. */
export function RecentBoards() {
  const { t } = useTranslation()
  const boards = useLiveData(RecentBoardsData)
  if (boards.length === 0) return null
  return (
    <View style={styles.section}>
      <Text {...partHeading} style={typography.subtitle1}>
        {t('Recently opened')}
      </Text>
      <CardGrid minWidth={MIN_CARD_WIDTH}>
        {boards.map((board) => (
          <RecentBoard key={board.id} board={board} />
        ))}
      </CardGrid>
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 12, padding: space.edge } })
