import { Analytics } from '../../../entities/Analytics'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { Tracking } from '../../../entities/Tracking'
import type { Translate } from '../../../i18n/lookup'
import type {
  DiscussionMessageAttributes,
  DiscussionMessageModel,
} from '../../../models/chats/DiscussionMessageModel'
import { askFirst } from '../../../ui/widgets/askFirst'

/** Takes a message out of its chat for everybody, once the user has said yes. */
export function deleteMessage(
  message: DiscussionMessageModel,
  { entityManager, t }: { entityManager: EntityManager; t: Translate },
): void {
  const remove = (entity: DiscussionMessageModel) => {
    const patches = new PatchBuilder<DiscussionMessageAttributes>().update('deleted', true)
    entityManager.updateEntity({ entity, patches: patches.getPatches() })
    Analytics.trackEvent('DiscussionMessage', 'Delete')
    Tracking.track('discussionMessage deleted')
    Tracking.increment('#discussionMessages deleted')
  }
  askFirst({
    entityManager,
    t,
    entity: message,
    title: t('Delete message?'),
    message: t('Are you sure you want to delete this message?'),
    onConfirm: remove,
  })
}
