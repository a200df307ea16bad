import type { EntityManager } from '../../../entities/EntityManager'
import { i18n } from '../../../i18n/i18n'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { getMakerAttributes } from '../../../models/documents/makerAttributes'
import { markAsPreparing } from '../../../models/documents/preparation'
import { markAsSeen } from '../../../models/people/markAsSeen'
import { inviteToProject } from '../../../ui/people/addProjectMembers'
import type { MemberInvite } from '../../../ui/people/memberInvites'

/** The getting-started checklist counts the second one as done. */
const SEEN = ['ANDROID_ONBOARDING_CREATE_PROJECT', 'GUIDE_STEP_CREATE_TASK_BOARD']

export interface NewProject {
  name: string
  type: 'NORMAL' | 'TEMPLATE'
  members: readonly MemberInvite[]
  /** What the board is filled from: a template, or for a template any board. The device may not hold it. */
  source?: { id: string; name: string }
  includeCompletedTasks: boolean
}

/**
 * Makes a board that can be opened at once. The server adds the members and the content of the template,
 * and takes the messages in the order in which they are sent here.
 */
export function createProject(
  { members, source, includeCompletedTasks, ...board }: NewProject,
  entityManager: EntityManager,
): ProjectModel {
  const project = addProject(board, entityManager)
  markAsSeen(entityManager, SEEN)
  entityManager.setProjectLoaded(project, true)
  if (members.length > 0) {
    const end = markAsPreparing(project, 'membersLoading', () =>
      i18n.t('Finished adding members to {{project}}', { project: project.get('name') }),
    )
    inviteToProject(project, members, entityManager, end)
  }
  if (source) {
    const projectName = source.name
    const end = markAsPreparing(project, 'importLoading', () =>
      board.type === 'TEMPLATE'
        ? i18n.t('Finished creating template from {{projectName}}', { projectName })
        : i18n.t('Finished creating Task Board from {{projectName}}', { projectName }),
    )
    entityManager.queueCustomMessage({
      messageType: 'IMPORT_TEMPLATE_INTO_PROJECT',
      data: {
        templateProjectId: source.id,
        destinationProjectId: project.id,
        includeCompletedTasks,
      },
      processedCallback: end,
    })
  }
  return project
}

function addProject(
  board: Pick<NewProject, 'name' | 'type'>,
  entityManager: EntityManager,
): ProjectModel {
  const { user } = entityManager
  return entityManager.addEntity({
    entityType: 'PROJECT',
    attributes: {
      ...board,
      ...getMakerAttributes(user, 'PROJECT'),
      defaultView: 'WORKFLOW',
      allowWorkflowSubCategories: user?.get('defaultAllowWorkflowSubCategories') === true,
    },
  })
}
