import type { EntityManager } from '../../entities/EntityManager'
import { documentKinds } from '../../models/documents/documentKinds'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { ProjectBoardModel } from '../../models/whiteboards/ProjectBoardModel'
import type { MemberInvite } from './memberInvites'
import { queueInvites } from './queueInvites'
import { trackNewMembers } from './trackNewMembers'

/**
 * Asks the server to add people to a mind map or a whiteboard: its members change when the answer
 * comes. Task boards have `addProjectMembers`.
 */
export function addDocumentMembers(
  document: PaperModel | ProjectBoardModel,
  members: readonly MemberInvite[],
  entityManager: EntityManager,
): void {
  if (members.length === 0) return
  const isMap = document.kind === documentKinds.PAPER
  const messageType = isMap ? 'ADD_PAPER_MEMBERS' : 'ADD_PROJECT_BOARD_MEMBERS'
  queueInvites(document, { messageType, members }, entityManager)
  document.updateLocalLastUpdatedValues(entityManager)
  trackNewMembers(isMap ? 'Paper' : 'Whiteboard', members)
}
