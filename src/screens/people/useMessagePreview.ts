import { useMemo, useSyncExternalStore } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import { getTextFromBriskoXML } from '../../text/briskoXML'
import { textFromXML } from '../../text/textFromXML'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { getHTMLFromMessage } from '../../ui/markup/getHTMLFromMessage'
import { useMarkup } from '../../ui/markup/useMarkup'
import { createLivePreview, noPreview } from './messagePreview'

/**
 * The newest message of a chat in one line, and how much of the chat is unread. The view is drawn again
 * only when one of these is another.
 */
export function useMessagePreview(chat: DiscussionModel | null | undefined) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const preview = useMemo(
    () => (chat ? createLivePreview(chat, entityManager, t) : noPreview),
    [chat, entityManager, t],
  )
  const { markup, ...unread } = useSyncExternalStore(preview.subscribe, preview.getShown)
  const html = useMarkup(markup, getHTMLFromMessage)
  const text = useMemo(() => {
    // While a name is looked up, the stored one stands in.
    const words = html ? textFromXML(html) : getTextFromBriskoXML(markup)
    return words.replace(/\s+/g, ' ').trim()
  }, [html, markup])
  return { text, ...unread }
}
