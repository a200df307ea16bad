import { type RefObject, useEffect } from 'react'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useUserId } from '../../../ui/base/useUserId'
import { useKept } from '../../../ui/words/useKept'

/** The name that is typed for a chat, null for none. It outlives the app, until the form is closed. */
export function useChatName(
  discussion: DiscussionModel | undefined,
  isVisible: RefObject<boolean>,
) {
  const userId = useUserId()
  const place = discussion ? `name:${discussion.id}` : `chat:${userId}`
  const [name, setName, forget] = useKept<string | null, { text: string }>(place, {
    begin: (kept) => kept?.text || null,
    keep: (text) => (text ? { text } : null),
  })
  useEffect(
    () => () => {
      if (!isVisible.current) forget()
    },
    [isVisible, forget],
  )
  return [name, setName] as const
}
