import { useEffect, useRef } from 'react'
import { ServerTime } from '../../../api/serverTime'
import { useTranslation } from '../../../i18n/useTranslation'
import { getTextFromBriskoXML } from '../../../text/briskoXML'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { announce } from '../../../ui/kit/announce'
import type { Messages } from './messageWindow'

/** Lets screen readers say what others write while the chat is seen. */
export function useSpokenMessages(messages: Messages, isSeen: boolean): void {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const spokenUntil = useRef(ServerTime.timestamp())
  useEffect(() => {
    const news = messages.filter((each) => each.get('createdAt') > spokenUntil.current)
    for (const message of news) {
      spokenUntil.current = message.get('createdAt')
      const author = message.get('createdBy')
      if (!isSeen || author === entityManager.user?.id) continue
      const name = entityManager.getCollection('USER').get(author)?.getFirstName()
      announce([name, getTextFromBriskoXML(message.getText(t) ?? '')].filter(Boolean).join('\n'))
    }
  }, [messages, isSeen, entityManager, t])
}
