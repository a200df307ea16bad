import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { ListItem } from '../../../ui/kit/ListItem'
import { useTheme } from '../../../ui/kit/useTheme'
import type { Surroundings } from '../../../ui/rights/taskRights'
import { mayEditWhiteboard } from '../../../ui/rights/whiteboardRights'
import { askFirst } from '../../../ui/widgets/askFirst'
import type { SectionProps } from './sectionProps'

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

/** Puts a whiteboard away, or takes it out again, once the user has said yes. */
function askToArchive(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  const archived = !board.isArchived()
  askFirst({
    entityManager,
    t,
    entity: board,
    isAllowed: (held) =>
      held.isArchived() !== archived && mayEditWhiteboard(held, 'update/archived', surroundings),
    title: t('Continue?'),
    message: archived
      ? t('Are you sure you want to archive this Whiteboard?')
      : t('Are you sure you want to unarchive this Whiteboard?'),
    answer: t('OK'),
    canUndo: true,
    onConfirm: (held) => held.updateArchived(entityManager, archived),
  })
}

/** Deletes a whiteboard once the user has said yes. It goes at once, and the screen with it. */
function askToDelete(board: ProjectBoardModel, surroundings: Surroundings): void {
  const { t, entityManager } = surroundings
  askFirst({
    entityManager,
    t,
    entity: board,
    isAllowed: (held) => mayEditWhiteboard(held, 'update/deleted', surroundings),
    title: t('Delete Whiteboard?'),
    message: t("Deleting the Whiteboard '{{boardName}}' is permanent and cannot be undone", {
      boardName: board.get('name'),
    }),
    answer: t('Yes, delete Whiteboard'),
    refusal: t('No, keep Whiteboard'),
    onConfirm: (held) => held.updateProperty(entityManager, 'deleted', true),
  })
}
