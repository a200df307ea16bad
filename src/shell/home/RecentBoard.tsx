import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { withinSentence } from '../../i18n/withinSentence'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { withBoundary } from '../../ui/base/Boundary'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { useShortDate } from '../../ui/base/useShortDate'
import { BoardImagePreview } from '../../ui/documents/BoardImagePreview'
import { BoardViewTags } from '../../ui/documents/BoardViewTags'
import { useLinkedBoard } from '../../ui/documents/useLinkedBoard'
import { Button } from '../../ui/kit/Button'
import { elevation } from '../../ui/kit/motion/elevation'
import { getNavigation, type RouteTarget } from '../../ui/kit/screen/navigation'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { brokenRow } from '../../ui/lists/brokenRow'
import { Text } from '../../ui/widgets/Text'
import { getLastOpenedAt } from './homeData'

function openBoard(board: DocumentModel): void {
  const { route, params } = BoardViewTags.getRouteParams(board)
  // A key of its own: the card opens the board anew, also when it is open further down.
  getNavigation()?.navigate({ routeName: route, key: `Board-${board.id}`, params } as RouteTarget)
}

/** When the user last opened the board, as a line to read. */
function useLastOpened(board: DocumentModel): string {
  const { t } = useTranslation()
  const { user } = useEntityManager()
  const openedAt = useEntityValue(
    user,
    `change:${board.kind.openedAttribute}`,
    () => user && getLastOpenedAt(board, user),
  )
  const date = useShortDate(openedAt)
  return date && t('Last opened: {{date}}', { date: withinSentence(date) })
}

/** A card that opens a board. */
export const RecentBoard = memo(
  withBoundary('board', PlainRecentBoard, ({ board }) => board, brokenRow),
)

function PlainRecentBoard({ board }: { board: DocumentModel }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useForceRender(board, 'change:name change:members')
  const { linkedBoard, isMember } = useLinkedBoard(board)
  const lastOpened = useLastOpened(board)
  const name = board.get('name')
  const quiet = [typography.caption, { color: colors.quiet }]
  return (
    <View style={[styles.card, { backgroundColor: colors.surface }]}>
      <Touchable label={name} onPress={() => openBoard(board)} style={styles.ground} />
      <View style={[styles.frame, { borderColor: colors.line }]}>
        <BoardImagePreview board={board} style={styles.picture} />
      </View>
      <View style={styles.column}>
        <View style={styles.texts}>
          {/* The card says it already. */}
          <Text aria-hidden numberOfLines={2} style={[typography.subtitle2, styles.name]}>
            {name}
          </Text>
          <Text numberOfLines={1} style={quiet}>
            {BoardViewTags.getCategory(board, t)}
          </Text>
          <Text style={quiet}>{lastOpened}</Text>
        </View>
        <View style={styles.buttons}>
          <Button
            kind="outlined"
            label={t('Open')}
            fullLabel={t('Open {{label}}', { label: name })}
            onPress={() => openBoard(board)}
          />
          {linkedBoard && isMember && (
            <Button
              kind="outlined"
              label={t('Tasks')}
              fullLabel={`${t('Tasks')}, ${name}`}
              onPress={() => openBoard(linkedBoard)}
            />
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12, ...elevation(1) },
  // Takes the presses of the whole card but those of its buttons.
  ground: { position: 'absolute', inset: 0, borderRadius: 12 },
  frame: {
    width: '40%',
    maxWidth: 160,
    borderWidth: 1,
    borderRadius: 8,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  picture: { width: '100%' },
  column: { flex: 1, gap: 8, justifyContent: 'space-between', pointerEvents: 'box-none' },
  texts: { pointerEvents: 'none' },
  name: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, pointerEvents: 'box-none' },
})
