import { Analytics } from '../../entities/Analytics'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { CommentRecord } from '../../models/attributeTypes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { checkPermissions } from '../base/checkPermissions'
import type { Surroundings } from '../base/taskRights'
import { askToDeleteComment } from '../comments/askToDeleteComment'

export const DELETE_RIGHT = 'task/update/comments/remove'

/** Takes a comment with its files from its task, once the user has said yes. */
export function deleteComment(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  comment: CommentRecord,
  { entityManager, navigation, t }: Surroundings,
): void {
  const isAllowed = () =>
    checkPermissions(
      {
        t,
        type: 'TASK_COMMENT_PERMISSION',
        permission: DELETE_RIGHT,
        task,
        project,
        projectId: project?.id,
        comment,
      },
      { userId: entityManager.user?.id ?? '', getNavigation: () => navigation },
    )
  if (!isAllowed()) return

  const { _id, attachments = [] } = comment
  const remove = () => {
    // Others may have been faster, or have changed the rights meanwhile.
    const held = entityManager.getCollection('TASK').get(task.id)
    if (!held || !isAllowed()) return
    const patches = new PatchBuilder<TaskAttributes>()
    for (const file of attachments) {
      patches.removeByObject('attachments', { _id: file.attachmentId })
    }
    patches.removeByObject('comments', { _id })
    entityManager.updateEntity({ entity: held, patches: patches.getPatches() })
    Analytics.trackEvent('Task', 'Delete Comment')
  }
  askToDeleteComment({ t, withFiles: attachments.length > 0, onConfirm: remove })
}
