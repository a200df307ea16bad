import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { HtmlNotesKeys } from '../../../models/notes/HtmlNotesKeys'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import type { IconName } from '../../../ui/icons/BKIcons'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { ActionButton } from './ActionButton'
import { openComments, openNotes } from './openItemScreens'

/** How many people like an item, whether it has notes and how many comments, on its lower edge. */
export function Actions({ item }: { item: ProjectBoardItemModel }) {
  return (
    <View style={styles.row}>
      <ItemReactions item={item} style={styles.first} />
      <Notes item={item} />
      <Comments item={item} />
    </View>
  )
}

interface ChipProps {
  item: ProjectBoardItemModel
  style?: StyleProp<ViewStyle>
}

function ItemReactions({ item, style }: ChipProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const count = useEntityValue(item, 'change:reactions', () => item.getReactions().length)
  if (count === 0) return null
  return (
    <ActionButton
      label={t('Likes: {{number}}', { number: count })}
      onPress={() => item.toggleReaction(entityManager)}
      style={style}
    >
      <ChipContent icon="like" count={count} />
    </ActionButton>
  )
}

function Notes({ item, style }: ChipProps) {
  const { t } = useTranslation()
  const hasNotes = useEntityValue(item, NOTES_EVENTS, () => item.hasHtmlDescription())
  if (!hasNotes) return null
  return (
    <ActionButton label={t('Notes')} onPress={() => openNotes(item)} style={style}>
      <ChipContent icon="editor_notes_tab" />
    </ActionButton>
  )
}

const NOTES_EVENTS = `change:${HtmlNotesKeys.htmlNotesKey} change:description`

function Comments({ item, style }: ChipProps) {
  const { t } = useTranslation()
  const count = useEntityValue(item, 'change:comments', () => item.getComments().length)
  if (count === 0) return null
  return (
    <ActionButton
      label={t('Comments: {{number}}', { number: count })}
      onPress={() => openComments(item)}
      style={style}
    >
      <ChipContent icon="editor_comment_tab" count={count} />
    </ActionButton>
  )
}

const ChipContent = ({ icon, count }: { icon: IconName; count?: number }) => (
  <>
    <WrapperIcon name={icon} size={14} color="#fff" />
    {count !== undefined && <Text style={styles.count}>{count}</Text>}
  </>
)

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: -40,
    right: -40,
    bottom: -12,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 4,
    pointerEvents: 'box-none',
  },
  first: { zIndex: 1 },
  count: { color: '#fff', fontSize: 12, lineHeight: 16, fontWeight: '600' },
})
