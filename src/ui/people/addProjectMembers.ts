import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { Tracking } from '../../entities/Tracking'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { markAsSeen } from '../../models/people/markAsSeen'
import type { MemberInvite } from './memberInvites'

/** The getting-started checklist counts the second one as done. */
const SEEN = ['ANDROID_ONBOARDING_PROJECT_INVITE', 'GUIDE_STEP_TASK_BOARD_INVITE']

/** Asks the server to add them: the board's members change when its answer comes. */
export function inviteToProject(
  entityManager: EntityManager,
  project: ProjectModel,
  members: readonly MemberInvite[],
  processedCallback?: () => void,
): void {
  entityManager.queueCustomMessage({
    messageType: 'ADD_PROJECT_MEMBERS',
    data: { projectId: project.id, members },
    processedCallback,
  })
  markAsSeen(entityManager, SEEN)
}

/** Adds them to a board that is in use. */
export function addProjectMembers(
  entityManager: EntityManager,
  project: ProjectModel,
  members: readonly MemberInvite[],
): void {
  if (members.length === 0) return
  project.updateLocalLastUpdatedValues(entityManager)
  inviteToProject(entityManager, project, members)
  track(members)
}

function track(members: readonly MemberInvite[]): void {
  const count = members.length
  Tracking.track('project invite members', { count, duringProjectCreation: false })
  Tracking.increment('#project invited members', count)
  for (const { userId } of members) {
    const kind = userId ? 'Existing' : 'New'
    Analytics.trackEvent('Project', `Add Member - ${kind} Contact`)
  }
}
