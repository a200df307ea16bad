import type { InitOptions } from '../../../api/types'
import type { BaseModel } from '../../../entities/BaseModel'
import type { EntityType } from '../../../entities/EntityTypes'
import { log } from '../../../log'
import type { Controller } from '../Controller'

/** Remembers which boards and maps the load has brought in full. */
export function markDocumentsLoaded(controller: Controller, options: InitOptions): void {
  const { taskIds, projectIds, paperItemIds, paperIds } = options
  if (taskIds || projectIds) {
    const ofTasks = getDocumentIds(controller, 'TASK', taskIds, 'projectId')
    markLoaded(controller, 'PROJECT', [...ofTasks, ...(projectIds ?? [])])
    log('CTRL: Finished marking projects as loaded')
  }
  if (paperItemIds || paperIds) {
    const ofBranches = getDocumentIds(controller, 'PAPER_ITEM', paperItemIds, 'paperId')
    markLoaded(controller, 'PAPER', [...ofBranches, ...(paperIds ?? [])])
    log('CTRL: Finished marking papers as loaded')
  }
}

function getDocumentIds(
  { entityManager }: Controller,
  type: EntityType,
  ids: string[] | undefined,
  attribute: 'projectId' | 'paperId',
): string[] {
  const entities = entityManager?.getCollection(type)
  return (ids ?? [])
    .map((id) => (entities?.get(id) as BaseModel | undefined)?.get(attribute))
    .filter((id) => typeof id === 'string')
}

function markLoaded({ entityManager }: Controller, type: 'PROJECT' | 'PAPER', ids: string[]): void {
  for (const id of new Set(ids)) {
    const document = entityManager?.getCollection(type).get(id)
    if (!document) continue
    if (type === 'PROJECT') entityManager?.setProjectLoaded(document, true)
    else entityManager?.setPaperLoaded(document, true)
  }
}

/** Messages of chats may have been missed: an open chat fetches its own again. */
export function resetDiscussions({ entityManager }: Controller): void {
  for (const discussion of entityManager?.getCollection('DISCUSSION').builtModels ?? []) {
    if (!discussion.lastDiscussionMessageCreatedAt) continue
    discussion.lastDiscussionMessageCreatedAt = null
    entityManager?.setDiscussionNotLoaded(discussion.id)
    discussion.trigger('event:reInit')
  }
}
