import { chunk } from '../../app/chunk'
import type { CustomMessage } from '../../entities/changes'
import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { INVITED_TOGETHER } from '../../models/people/tellOfTooManyInvitations'
import { Toast } from '../widgets/Toast'
import type { MemberInvite } from './memberInvites'

interface Invitation extends Pick<CustomMessage, 'messageType' | 'processedCallback'> {
  members: readonly MemberInvite[]
}

/**
 * Asks the server to add people to a document. Many addresses go out in portions, so that they aren't refused as a
 * whole. Those who are known go with the first one, and the last one's answer is told.
 */
export function queueInvites(
  document: DocumentModel,
  { members, messageType, processedCallback }: Invitation,
  entityManager: EntityManager,
): void {
  const isKnown = ({ userId }: MemberInvite) => userId !== null
  const addresses = members.filter((member) => !isKnown(member))
  const [first = [], ...others] = chunk(addresses, INVITED_TOGETHER)
  const portions = [[...members.filter(isKnown), ...first], ...others]
  for (const portion of portions) {
    entityManager.queueCustomMessage({
      messageType,
      data: { [document.kind.idName]: document.id, members: portion },
      processedCallback(status) {
        if (status === 200) tellOfAbsent(document, portion, entityManager)
        if (portion === portions.at(-1)) processedCallback?.(status)
      },
    })
  }
}

/**
 * Whoever has left a document comes back only at the word of somebody whom they have accepted. Their inviter would
 * wait for them in vain.
 */
function tellOfAbsent(
  document: DocumentModel,
  invited: readonly MemberInvite[],
  entityManager: EntityManager,
): void {
  const users = entityManager.getCollection('USER')
  const members = new Set(document.getMemberUserIds())
  const names = invited
    .flatMap(({ userId, email }) => users.get(userId) ?? users.getByEmail(email ?? '') ?? [])
    .filter(({ id }) => !members.has(id))
    .map((user) => user.getDisplayName())
    .join(', ')
  if (!names) return
  const text = 'Not added yet: {{names}}. Your contact invite has to be accepted first.'
  Toast.show(i18n.t(text, { names }), 'long')
}
