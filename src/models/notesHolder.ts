import { ServerTime } from '../api/serverTime'
import type { EntityManager } from '../entities/EntityManager'
import type { DocumentModel } from './documents/DocumentModel'
import type { DocumentAttributes } from './documents/documentAttributes'
import type { PaperItemModel } from './maps/PaperItemModel'
import type { TaskModel } from './tasks/TaskModel'
import { getBoard } from './tasks/taskBoard'
import type { ProjectBoardItemModel } from './whiteboards/ProjectBoardItemModel'

type WithNotes = TaskModel | PaperItemModel | ProjectBoardItemModel

type Document = DocumentModel<DocumentAttributes>

function findDocument(entity: WithNotes, entityManager: EntityManager) {
  if ('getPaper' in entity) return entity.getPaper(entityManager)
  if ('getProjectBoard' in entity) return entity.getProjectBoard(entityManager)
  return getBoard(entity, entityManager)
}

/** Somebody may write for hours without a network. Whoever has one is heard every few minutes. */
const PATIENCE = 24 * 60 * 60 * 1000

/** The phone that would give the notes back may be lost. */
function hasLeft(userId: string, entityManager: EntityManager): boolean {
  const lastActiveAt = entityManager.getCollection('USER').get(userId)?.get('lastActiveAt')
  if (!lastActiveAt || userId === entityManager.user?.id) return false
  return ServerTime.calculateServerTime().getTime() - Date.parse(lastActiveAt) > PATIENCE
}

/** Who has the notes open for editing, unless they can't get at them any more, or have long been away. */
export function getNotesHolder(entity: WithNotes, entityManager: EntityManager): string | null {
  const userId = entity.getUserIdEditingHtmlNotes()
  if (userId && hasLeft(userId, entityManager)) return null
  const document = findDocument(entity, entityManager) as Document | null | undefined
  if (!userId || !document || document.isPublic()) return userId
  const isOwner = document.get('ownerUserId') === userId
  return isOwner || document.isUserMember(userId) ? userId : null
}
