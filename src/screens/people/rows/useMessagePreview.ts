import { useMemo, useSyncExternalStore } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { getTextFromBriskoXML } from '../../../text/briskoXML'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { getHTMLFromMessage } from '../../../ui/markup/getHTMLFromMessage'
import { htmlToNativeText } from '../../../ui/markup/htmlToNativeText'
import { useMarkup } from '../../../ui/markup/useMarkup'
import { createLivePreview, noPreview } from './messagePreview'

const toLine = (text: string): string => text.replace(/\s+/g, ' ').trim()

/**
 * The newest message of a chat in one line, and how much of the chat is unread. The view is drawn again
 * only when one of these is another.
 */
export function useMessagePreview(chat: DiscussionModel | null | undefined) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const preview = useMemo(
    () => (chat ? createLivePreview(chat, t, entityManager) : noPreview),
    [chat, entityManager, t],
  )
  const { markup, ...unread } = useSyncExternalStore(preview.subscribe, preview.getShown)
  const html = useMarkup(markup, getHTMLFromMessage)
  const text = useMemo(() => {
    const line = toLine(html)
    // While a name is looked up, the stored one stands in.
    if (!line) return toLine(getTextFromBriskoXML(markup))
    const look = { navigation: null, highlightMentions: false }
    return htmlToNativeText({ html: line, entityManager, ...look })
  }, [html, markup, entityManager])
  return { text, ...unread }
}
