import type { EntityManager } from '../../entities/EntityManager'
import type { ReactionRecord } from '../attributeTypes'
import { isOwnReaction, isVote } from '../votes'
import type { PaperItemModel } from './PaperItemModel'

type Folding = { showCollapse: boolean; showExpand: boolean; collapsedCount: number }

/** What the counters and the folding control beside a branch show. */
export type StateOptions = Folding & {
  hasDescription: boolean
  attachmentsCount: number
  commentsCount: number
  tasksCount: number
  completedTasksCount: number
  linksCount: number
  votes: ('self' | 'other')[]
  votesCount: number
  reactions: ReactionRecord[]
}

export function getStateOptions(
  item: PaperItemModel,
  entityManager: EntityManager,
  useAutoCollapsed: boolean,
): StateOptions {
  const votes = item.getReactions().filter(isVote)
  return {
    hasDescription: item.hasHtmlDescription(),
    attachmentsCount: item.getAttachmentsCount(),
    commentsCount: item.getCommentsCount(),
    ...countTasks(item, entityManager),
    linksCount: item.getLinksCount(),
    votes: votes.map((vote) => (isOwnReaction(vote, entityManager) ? 'self' : 'other')),
    votesCount: votes.length,
    reactions: item.getReactions(),
    ...getFolding(item, entityManager, useAutoCollapsed ? item.autoCollapsed : item.isCollapsed()),
  }
}

/** Only tasks that this user can see count. */
function countTasks(item: PaperItemModel, entityManager: EntityManager) {
  const held = entityManager.getCollection('TASK')
  const tasks = [...new Set(item.getLinkedTaskIds())].flatMap((id) => held.get(id) ?? [])
  const completed = tasks.filter((task) => task.get('status') === 'COMPLETED')
  return { tasksCount: tasks.length, completedTasksCount: completed.length }
}

function getFolding(
  item: PaperItemModel,
  entityManager: EntityManager,
  isFolded: boolean,
): Folding {
  if (item.isLeaf(entityManager))
    return { showCollapse: false, showExpand: false, collapsedCount: 0 }
  const hasFolded = item.isMainIdea() ? item.hasCollapsedChildren(entityManager, true) : isFolded
  const collapsedCount = hasFolded ? item.getDescendantModels(entityManager).length : 0
  return { showCollapse: !hasFolded, showExpand: hasFolded, collapsedCount }
}
