import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'

/** The name that the user sees a chat under: its own, or that of its members or its document. */
export function useDiscussionName(discussion: DiscussionModel | null | undefined): string {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const getName = () => discussion?.getDiscussionName(entityManager, t).name ?? ''
  useEntityValue(discussion?.getParent(entityManager), 'change:name', getName)
  useEntityValue(entityManager.getCollection('USER'), 'add remove change:fullname', getName)
  return useEntityValue(discussion, 'change:name change:members', getName)
}
