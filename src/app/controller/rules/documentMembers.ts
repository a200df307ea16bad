import type { BaseModel } from '../../../entities/BaseModel'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import type { Controller } from '../Controller'
import { deleteLocally } from './localChanges'
import { subtract } from './subtract'

type Member = { userId: string | null }

/** Who left. People count, not their records: who was removed and added anew is still there. */
export const getRemovedMembers = <M extends Member>(
  before: M[] | undefined,
  now: M[] | undefined,
) => subtract(before, now, ({ userId }) => userId)

export function onChangeProjectBoardMembers(
  controller: Controller,
  projectBoard: ProjectBoardModel,
): void {
  const removed = getRemovedMembers(projectBoard.previous('members'), projectBoard.get('members'))
  processMembersRemoved(controller, projectBoard, removed)
}

export function onChangePaperMembers(controller: Controller, paper: PaperModel): void {
  const removed = getRemovedMembers(paper.previous('members'), paper.get('members'))
  processMembersRemoved(controller, paper, removed)
}

export function onChangeDiscussionMembers(
  controller: Controller,
  discussion: DiscussionModel,
): void {
  const removed = getRemovedMembers(discussion.previous('members'), discussion.get('members'))
  processMembersRemoved(controller, discussion, removed)
}

/** What the user has left goes from this device; others come and go without a trace here. */
function processMembersRemoved(controller: Controller, entity: BaseModel, removed: Member[]): void {
  const userId = controller.getUser()?.id
  if (removed.some((member) => member.userId === userId)) deleteLocally(controller, entity)
}
