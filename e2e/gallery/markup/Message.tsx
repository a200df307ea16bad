/*
 * Converts a text in steps: linkMessage treats the links, MarkupUtils makes HTML and hands it to a
 * callback, emoji codes are replaced, and the render turns the HTML into native text. Until the
 * callback runs, the HTML is empty. One store serves all messages.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from '../../../src/i18n/useTranslation'
import { showToast } from '../../../src/platform/toasts'
import { linkMessage } from '../../../src/text/linkify'
import { MarkupUtils } from '../../../src/ui/markup/MarkupUtils'
import { Text } from '../../../src/ui/widgets/Text'
import { createStore } from './createStore'

const entityManager = createStore()

/** Tells where it was sent instead of going there. */
const navigation = { navigate: ({ key = '' }) => showToast(`Opens ${key}`, 'short') }

type Props = { text: string; color?: string; highlightMentions?: boolean }

/** A text as comments, chats and notifications show it. */
export function Message({ text, ...look }: Props) {
  const { t } = useTranslation()
  const [html, setHtml] = useState('')
  // Runs again for another text or another t, since the HTML is made from both.
  useEffect(() => {
    MarkupUtils.getHTMLFromBriskoXML(t, linkMessage(text), entityManager, (result) =>
      setHtml(MarkupUtils.replaceEmojiStringsWithEmoji(result)),
    )
  }, [t, text])
  return (
    <Text style={{ fontSize: 16, lineHeight: 24, color: look.color }}>
      {MarkupUtils.htmlToNativeText({ html, entityManager, navigation, ...look })}
    </Text>
  )
}
