import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { markAsSeen } from '../../models/people/markAsSeen'
import type { ProcessedCallback } from '../../sync/messages'
import type { MemberInvite } from './memberInvites'
import { queueInvites } from './queueInvites'
import { trackNewMembers } from './trackNewMembers'

/** The getting-started checklist counts the second one as done. */
const SEEN = ['ANDROID_ONBOARDING_PROJECT_INVITE', 'GUIDE_STEP_TASK_BOARD_INVITE']

/** Asks the server to add them: the board's members change when its answer comes. */
export function inviteToProject(
  project: ProjectModel,
  members: readonly MemberInvite[],
  entityManager: EntityManager,
  processedCallback?: ProcessedCallback,
): void {
  const invitation = { messageType: 'ADD_PROJECT_MEMBERS', members, processedCallback } as const
  queueInvites(project, invitation, entityManager)
  markAsSeen(entityManager, SEEN)
}

/** Adds them to a board that is in use. */
export function addProjectMembers(
  project: ProjectModel,
  members: readonly MemberInvite[],
  entityManager: EntityManager,
): void {
  if (members.length === 0) return
  project.updateLocalLastUpdatedValues(entityManager)
  inviteToProject(project, members, entityManager)
  trackNewMembers('Project', members)
}
