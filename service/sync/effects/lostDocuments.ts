import type { EntityAttributes } from '../../../src/entities/BaseModel'
import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import { getRole } from '../../access/roles'
import type { Context } from '../../context'
import { type DocumentRecord, type DocumentType, keptDocuments } from '../../entities/records'
import { dismissUnreadChat } from '../../notifications/unreadChats'
import { indexes } from '../../store/indexes'
import { updateEntity } from '../changes'
import { service } from '../publish'
import { publishLoss } from '../publishEntity'

/**
 * Clients that lose a mind map keep its chat, which would stand in their lists without a name. The
 * chat itself stays as it is, for the others and for a document that is taken back.
 */
export function takeChatAway(context: Context, document: DocumentRecord, userIds: string[]): void {
  for (const { _id: id } of context.store.find(indexes.chatsOfDocument, document._id)) {
    publishLoss(context, 'DISCUSSION', id, userIds)
    for (const userId of userIds) dismissUnreadChat(context, userId, id)
  }
}

/** Without its entry, a client drops a document that is no longer open to its user. */
export function forgetVisitors(
  context: Context,
  type: DocumentType,
  document: DocumentRecord,
): void {
  const { store } = context
  const [attribute, key] = keptDocuments[type]
  for (const { _id } of store.find(indexes.visitorsOfDocument, document._id)) {
    if (!document.deleted && getRole(store, document, _id)) continue
    const patches = new PatchBuilder<EntityAttributes>().removeByObject(attribute, {
      [key]: document._id,
    })
    updateEntity(context, 'USER', _id, patches.getPatches(), service())
  }
}
