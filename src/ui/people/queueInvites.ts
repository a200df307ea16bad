import { chunk } from '../../app/chunk'
import type { CustomMessage } from '../../entities/changes'
import type { EntityManager } from '../../entities/EntityManager'
import { INVITED_TOGETHER } from '../../models/people/tellOfTooManyInvitations'
import type { MemberInvite } from './memberInvites'

interface InviteMessage extends CustomMessage {
  data: Record<string, unknown> & { members: readonly MemberInvite[] }
}

/**
 * Asks the server to add people to a document. Many addresses go out in portions, so that they aren't refused as a
 * whole. Those who are known go with the first one, and the last one's answer is told.
 */
export function queueInvites(message: InviteMessage, entityManager: EntityManager): void {
  const { members } = message.data
  const isKnown = ({ userId }: MemberInvite) => userId !== null
  const addresses = members.filter((member) => !isKnown(member))
  const [first = [], ...others] = chunk(addresses, INVITED_TOGETHER)
  const portions = [[...members.filter(isKnown), ...first], ...others]
  for (const portion of portions) {
    entityManager.queueCustomMessage({
      ...message,
      data: { ...message.data, members: portion },
      processedCallback: portion === portions.at(-1) ? message.processedCallback : undefined,
    })
  }
}
