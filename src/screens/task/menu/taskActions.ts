import { AppConfig } from '../../../app/appConfig'
import { log } from '../../../app/log'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { markBoardUpdated } from '../../../models/tasks/taskBoard'
import { showAlert } from '../../../platform/alerts'
import { copyText } from '../../../platform/clipboard'
import { clipText } from '../../../text/clipText'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { hasTaskRight, type Surroundings } from '../../../ui/base/taskRights'
import { Toast } from '../../../ui/widgets/Toast'

// What the menu of a task does.

export function openBoard(
  task: TaskModel,
  project: ProjectModel,
  { navigation }: Pick<Surroundings, 'navigation'>,
): void {
  const params = { projectId: project.id, groupId: task.get('groupId'), taskId: task.id }
  navigation.navigate({ routeName: 'Project', key: `Project-${project.id}`, params })
}

/** The copy comes from the service. */
export function duplicateTask(
  task: TaskModel,
  { projectId, groupId }: { projectId?: string | null; groupId?: string | null },
  surroundings: Surroundings,
): void {
  const { entityManager } = surroundings
  const target = entityManager.getCollection('PROJECT').get(projectId)
  if (target && !mayEditBoard(target, 'task/create', surroundings)) return
  const data = {
    taskId: task.id,
    ...(projectId && { projectId }),
    ...(groupId && { groupId }),
  }
  entityManager.queueCustomMessage({ messageType: 'DUPLICATE_TASK', data })
}

/** A category has a place on its board only, and the inbox has no categories. */
export const mayConvert = (project: ProjectModel | null): boolean =>
  project !== null &&
  !project.isTypeInbox() &&
  hasBoardRight(project, 'task/create') &&
  hasBoardRight(project, 'group/create')

export function convertToCategory(
  task: TaskModel,
  project: ProjectModel | null,
  { entityManager, t }: Surroundings,
): void {
  if (!mayConvert(project)) {
    refuse(t("You don't have the permission to convert this task to a category."), t('Sorry'))
    return
  }
  const convert = () =>
    entityManager.queueCustomMessage({
      messageType: 'CONVERT_TASK_TO_GROUP',
      data: { taskId: task.id },
    })
  showAlert({
    title: t('Convert task to category?'),
    message: t(
      'Are you sure you want to convert this task to a category? Please note that task details such as attachments and comments will be lost.',
    ),
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('OK'), onPress: convert },
    ],
    dismissable: true,
  })
}

export function copyTaskLink(task: TaskModel, { t }: Pick<Surroundings, 't'>): void {
  copyText(`${AppConfig.services.webapp.url}/tasks/${task.id}`).then(
    () => Toast.show(t('Task link copied to clipboard!')),
    (error) => log('Task: Failed to copy its link', error),
  )
}

/** The screen of the task closes by itself when the task goes. */
export function deleteTask(task: TaskModel, { entityManager, t }: Surroundings): void {
  if (!hasTaskRight(task, 'update/deleted', entityManager)) {
    refuse(t('You do not have the permission to delete this task.'), t('Sorry'))
    return
  }
  const remove = () => {
    const patches = new PatchBuilder<TaskAttributes>().update('deleted', true).getPatches()
    entityManager.updateEntity({ entity: task, patches })
    markBoardUpdated(task, entityManager)
  }
  showAlert({
    title: t('Delete Task?'),
    message: t('Are you sure you want to delete {{taskName}}?', {
      taskName: clipText(task.get('name'), 160),
    }),
    buttons: [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('OK'), onPress: remove },
    ],
    dismissable: true,
  })
}

const refuse = (message: string, title: string): void =>
  showAlert({ title, message, buttons: [{ text: 'OK' }] })
