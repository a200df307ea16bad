import { forgetPlacesOf } from '../../../entities/branchLayouts'
import { log } from '../../../log'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import type { Controller } from '../Controller'

/*
 * What belongs to a document or a chat leaves with it, whatever made it leave: a deletion, a lost
 * right, or a reload that doesn't bring it any more.
 */

export function onRemoveProject({ entityManager }: Controller, project: ProjectModel): void {
  log('CTRL: onRemoveProject', project.id)
  entityManager?.removeProjectRelatedEntities(project)
  entityManager?.updateLinkedEntityTasks(project)
  entityManager?.setProjectNotLoaded(project.id)
}

export function onRemoveProjectBoard(
  { entityManager }: Controller,
  projectBoard: ProjectBoardModel,
): void {
  log('CTRL: onRemoveProjectBoard', projectBoard.id)
  entityManager?.removeProjectBoardRelatedEntities(projectBoard)
  entityManager?.setProjectBoardNotLoaded(projectBoard.id)
}

export function onRemovePaper({ entityManager }: Controller, paper: PaperModel): void {
  log('CTRL: onRemovePaper', paper.id)
  entityManager?.removePaperRelatedEntities(paper)
  entityManager?.setPaperNotLoaded(paper.id)
  if (entityManager) forgetPlacesOf(entityManager, paper.id)
}

export function onRemoveDiscussion(
  { entityManager }: Controller,
  discussion: DiscussionModel,
): void {
  log('CTRL: onRemoveDiscussion', discussion.id)
  entityManager?.removeDiscussionRelatedEntities(discussion)
  entityManager?.setDiscussionNotLoaded(discussion.id)
}
