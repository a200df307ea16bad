import { useLayoutEffect, useMemo } from 'react'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { findHeld } from '../../../ui/base/findHeld'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { readMentions } from '../../../ui/mentions/readMentions'
import { writeMentions } from '../../../ui/mentions/writeMentions'
import { type Composition, KNOWN, useChatMentions } from './useChatMentions'

interface Options {
  discussion: DiscussionModel
  message: DiscussionMessageModel | null
  onEditEnd: () => void
}

/** The text of a message that was sent, while it is being edited. */
export function useMessageEdit({
  discussion,
  message,
  onEditEnd,
}: Options): Composition & { end: () => void } {
  const entityManager = useEntityManager()
  const mentions = useChatMentions(discussion, message?.id)
  const { begin } = mentions
  const original = useMemo(() => readMentions(message?.get('text') ?? '', KNOWN), [message])
  useLayoutEffect(() => begin(original), [begin, original])

  const end = () => {
    mentions.giveUp()
    onEditEnd()
  }
  const save = (): void => {
    const { text } = mentions.write()
    if (!message || text === '') return
    const latest = findHeld(message, entityManager) ?? message
    // The same text may have been stored in another spelling.
    if (text !== writeMentions(original).text) latest.updateText(entityManager, text)
    end()
  }
  return { mentions, isReady: mentions.text.trim() !== '', send: save, end }
}
