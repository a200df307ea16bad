import { Analytics } from '../../entities/Analytics'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { CommentRecord } from '../../models/attributeTypes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { checkPermissions } from '../rights/checkPermissions'
import type { Surroundings } from '../rights/taskRights'
import { askFirst } from '../widgets/askFirst'

export const DELETE_RIGHT = 'task/update/comments/remove'

/** Takes a comment with its files from its task, once the user has said yes. */
export function deleteComment(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  comment: CommentRecord,
  { entityManager, navigation, t }: Surroundings,
): void {
  const { _id, attachments = [] } = comment
  const isAllowed = (held: TaskModel) =>
    checkPermissions(
      {
        t,
        type: 'TASK_COMMENT_PERMISSION',
        permission: DELETE_RIGHT,
        task: held,
        project,
        projectId: project?.id,
        comment,
      },
      { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
    )
  const remove = (held: TaskModel) => {
    const patches = new PatchBuilder<TaskAttributes>()
    for (const file of attachments) {
      patches.removeByObject('attachments', { _id: file.attachmentId })
    }
    patches.removeByObject('comments', { _id })
    entityManager.updateEntity({ entity: held, patches: patches.getPatches() })
    Analytics.trackEvent('Task', 'Delete Comment')
  }
  askFirst({
    entityManager,
    t,
    entity: task,
    isAllowed,
    title: t('Delete comment?'),
    message:
      attachments.length > 0
        ? t('Are you sure you want to delete this comment and its attachments?')
        : t('Are you sure you want to delete this comment?'),
    onConfirm: remove,
  })
}
