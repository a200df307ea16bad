import type { ReactNode } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { withinSentence } from '../../../i18n/withinSentence'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { askForBoard } from '../../../ui/taskForm/askForBoard'
import { TaskModal } from '../../../ui/taskForm/TaskModal'
import type { BKTopBarProps } from '../../../ui/topbar/BKTopBar'
import { type MenuEntry, toMenuAction } from '../../../ui/topbar/menuEntry'
import type { SectionProps } from '../info/sectionProps'
import {
  convertToCategory,
  copyTaskLink,
  deleteTask,
  duplicateTask,
  mayConvert,
  openBoard,
} from './taskActions'

interface TaskMenu {
  /** For the top bar. */
  rightActions: BKTopBarProps['rightActions']
  /** What an entry opens, to be drawn by the screen. */
  dialog: ReactNode
}

/** What can be done with a task. */
export function useTaskMenu(section: SectionProps): TaskMenu {
  const { task, project, navigation } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const duplication = useTaskRight(section, 'duplicate')
  const deletion = useTaskRight(section, 'update/deleted')
  useForceRender(project, 'change:permissions')
  const [isDuplicating, setIsDuplicating] = useOpenWhile(duplication.isGranted)
  const isTemplate = project?.isTypeTemplate() === true

  const askForPlace = () => {
    if (!duplication.ask()) return
    const { user } = entityManager
    const hasBoard =
      user && entityManager.getCollection('PROJECT').getActiveProjects(user).length > 0
    if (hasBoard) setIsDuplicating(true)
    else askForBoard(t, t('You need to create a Task Board to be able to duplicate a task'))
  }
  const entries: (MenuEntry | false | null)[] = [
    project &&
      !project.isTypeInbox() && {
        key: 'goto',
        label: t('Go to {{entityType}}', {
          entityType: withinSentence(isTemplate ? t('template') : t('Task Board')),
        }),
        icon: 'feed_project',
        onPress: () => openBoard(task, project, surroundings),
      },
    !isTemplate && {
      key: 'duplicate',
      label: t('Duplicate task'),
      icon: 'dependency',
      isRefused: !duplication.isGranted,
      isExplained: true,
      onPress: askForPlace,
    },
    {
      key: 'convert-category',
      label: t('Convert to category'),
      icon: 'feed_group',
      isRefused: !mayConvert(task, entityManager),
      onPress: () => convertToCategory(task, surroundings),
    },
    {
      key: 'copy-task-link',
      label: t('Copy task link'),
      icon: 'editor_options_copy',
      onPress: () => copyTaskLink(task, surroundings),
    },
    {
      key: 'see-task-activity',
      label: t('See task history'),
      icon: 'task_activity',
      onPress: () => navigation.navigate({ routeName: 'TaskHistory', params: { taskId: task.id } }),
    },
    {
      key: 'delete',
      label: t('Delete task'),
      icon: 'delete',
      color: '#e96451',
      isRefused: !deletion.isGranted,
      onPress: () => deleteTask(task, surroundings),
    },
  ]
  return {
    rightActions: [
      'CHAT',
      'NOTIFICATIONS',
      ...entries.filter((entry) => !!entry).map(toMenuAction),
    ],
    dialog: (
      <TaskModal
        viewType="DUPLICATE_TASK"
        isVisible={isDuplicating}
        initialProjectId={project?.id}
        initialGroupId={task.get('groupId')}
        withKeyboardShift
        onCloseModal={() => setIsDuplicating(false)}
        onSaveChanges={(place) => {
          setIsDuplicating(false)
          if (duplication.ask()) duplicateTask(task, place, surroundings)
        }}
      />
    ),
  }
}
