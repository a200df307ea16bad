import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TopBarAction } from '../../ui/kit/TopBar'
import { hasBoardRight } from '../../ui/rights/boardRights'
import type { Surroundings } from '../../ui/rights/taskRights'
import { type MenuEntry, toMenuAction } from '../../ui/topbar/menuEntry'
import {
  copyBoardLink,
  createBoardTemplate,
  createFromTemplate,
  deleteBoard,
  openBoardDetails,
} from './boardActions'

interface MenuInput {
  /** Some entries belong to the columns of categories. */
  isWorkflow: boolean
  hasSeenGuide: boolean
  goToCategory: () => void
  addMembers: () => void
  startGuide: () => void
}

/** The entries of a board's menu. Those that the user has no right to are locked. */
export function getMenu(
  project: ProjectModel,
  surroundings: Surroundings,
  { isWorkflow, hasSeenGuide, goToCategory, addMembers, startGuide }: MenuInput,
): TopBarAction[] {
  const { t } = surroundings
  const isTemplate = project.isTypeTemplate()
  const canCopy = hasBoardRight(project, 'importTemplateIntoProject')
  const canDelete = hasBoardRight(project, 'update/deleted')
  const act = (run: typeof copyBoardLink) => () => run(project, surroundings)
  const entries: (MenuEntry | false)[] = [
    isWorkflow && {
      key: 'go-to-category',
      label: t('Go to category'),
      icon: 'feed_group',
      isLocked: !hasSeenGuide,
      onPress: goToCategory,
    },
    !isTemplate &&
      !project.get('parentBoardId') && {
        key: 'add-members',
        label: t('Add members'),
        icon: 'add_user',
        onPress: addMembers,
      },
    {
      key: 'copy-link',
      label: isTemplate ? t('Copy template link') : t('Copy Task Board link'),
      icon: 'editor_options_copy',
      onPress: act(copyBoardLink),
    },
    {
      key: 'details',
      label: isTemplate ? t('Template details') : t('Task Board details'),
      icon: 'edit',
      onPress: () => openBoardDetails(project.id, surroundings),
    },
    isTemplate
      ? {
          key: 'from-template',
          label: t('Create Task Board from template'),
          icon: 'template',
          isRefused: !canCopy,
          onPress: act(createFromTemplate),
        }
      : {
          key: 'to-template',
          label: t('Create template from Task Board'),
          icon: 'template',
          onPress: act(createBoardTemplate),
        },
    {
      key: 'delete',
      label: isTemplate ? t('Delete template') : t('Delete Task Board'),
      icon: 'delete',
      color: '#e96451',
      isRefused: !canDelete,
      onPress: act(deleteBoard),
    },
    isWorkflow && {
      key: 'help-workflow',
      label: t('Start guide'),
      icon: 'help',
      isLocked: !hasSeenGuide,
      onPress: startGuide,
    },
  ]
  return entries.filter((entry) => entry !== false).map(toMenuAction)
}
