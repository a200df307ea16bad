import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { ListItem } from '../../../ui/kit/ListItem'
import { useTheme } from '../../../ui/kit/useTheme'
import type { SectionProps } from './sectionProps'
import { askToArchive, askToDelete } from './whiteboardActions'

interface SettingItemProps extends SectionProps {
  type: 'archive' | 'delete'
}

/** Something that can be done with the whiteboard as a whole. */
export function SettingItem({ board, navigation, type }: SettingItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const archiveLabel = board.isArchived() ? t('Unarchive whiteboard') : t('Archive whiteboard')
  const [title, ask, color] =
    type === 'archive'
      ? ([archiveLabel, askToArchive, undefined] as const)
      : ([t('Delete whiteboard'), askToDelete, colors.problem] as const)
  return (
    <ListItem
      title={title}
      titleLines={0}
      color={color}
      icon={({ size, color: tint }) => <FontIcon name="delete" size={size} color={tint} />}
      onPress={() => ask(board, { entityManager, navigation, t })}
    />
  )
}
