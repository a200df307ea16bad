import { useMemo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { useSpokenWords } from '../../../ui/comments/useSpokenWords'
import type { Messages } from './messageWindow'

/** Lets screen readers say what others write while the chat is seen. */
export function useSpokenMessages(messages: Messages, isSeen: boolean): void {
  const { t } = useTranslation()
  const words = useMemo(
    () =>
      messages.map((message) => ({
        addedBy: message.get('createdBy'),
        addedAt: message.get('createdAt'),
        getText: () => message.getText(t) ?? '',
      })),
    [messages, t],
  )
  useSpokenWords(words, isSeen)
}
