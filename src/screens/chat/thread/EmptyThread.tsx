import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { clipText } from '../../../text/clipText'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { EmptyState } from '../../../ui/kit/EmptyState'

const MAX_NAME_LENGTH = 160

/** Invites to say the first word. */
export function EmptyThread({ discussion }: { discussion: DiscussionModel }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(discussion, 'change:members')
  return (
    <EmptyState
      drawing={getDrawing(discussion, entityManager)}
      text={getGreeting(discussion, t, entityManager)}
    />
  )
}

function getDrawing(discussion: DiscussionModel, entityManager: EntityManager) {
  if (!discussion.isDirectDiscussion()) return 'people'
  return discussion.getOtherMember(entityManager) === entityManager.user ? 'files' : 'chats'
}

function getGreeting(discussion: DiscussionModel, t: Translate, entityManager: EntityManager) {
  if (discussion.get('members')?.length === 1) {
    return t(
      'This space is all yours - draft messages, write down notes, and store quick ideas.\n\nYou can refer back to this whenever you need to.',
    )
  }
  const other = discussion.isDirectDiscussion() && discussion.getOtherMember(entityManager)
  if (!other) return t('This is the start of the chat\n\nSay hello!')
  const name = clipText(other.getDisplayName(), MAX_NAME_LENGTH)
  return t('This is the start of your chat with {{name}}\n\nSay hello!', { name })
}
