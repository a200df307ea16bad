import { useTranslation } from '../../i18n/useTranslation'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { useEntityValue } from '../../ui/base/useEntityValue'
import type { TabAction } from '../../ui/widgets/BarTab'
import type { ChatView } from './chatPlace'
import type { PeopleTasks } from './tasks/usePeopleTasks'

interface ChatTabsOptions {
  isSelf: boolean
  unread: number
  counts: PeopleTasks['counts']
  turnTo: (view: ChatView) => void
}

/** A count in brackets, unless there is nothing to count. */
const inBrackets = (count: number): string => (count > 0 ? ` (${count})` : '')

/** The tabs of a chat, with how much each has to show. */
export function useChatTabs(
  discussion: DiscussionModel,
  { isSelf, unread, counts, turnTo }: ChatTabsOptions,
): TabAction[] {
  const { t } = useTranslation()
  const files = useEntityValue(discussion, 'change:attachments', () =>
    discussion.getAttachmentsCount(),
  )
  const tabs: (Omit<TabAction, 'action'> & { key: ChatView })[] = [
    isSelf
      ? { key: 'CHAT', label: t('Notes'), icon: 'notes' }
      : {
          key: 'CHAT',
          label: t('Chat{{unreadMessageCount}}', { unreadMessageCount: inBrackets(unread) }),
          icon: 'discussions',
        },
    {
      key: 'ATTACHMENTS',
      label: t('Attachments{{attachmentsCount}}', { attachmentsCount: inBrackets(files) }),
      icon: 'attachments',
    },
    {
      key: 'RECEIVED',
      label: t('Received ({{tasksCount}})', { tasksCount: counts.RECEIVED }),
      icon: 'inbox',
    },
    { key: 'SENT', label: t('Sent ({{tasksCount}})', { tasksCount: counts.SENT }), icon: 'sent' },
  ]
  return tabs.map((tab) => ({ ...tab, action: () => turnTo(tab.key) }))
}
