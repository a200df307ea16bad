import { useEffect, useRef } from 'react'
import { ServerTime } from '../../basics/serverTime'
import { getTextFromBriskoXML } from '../../text/briskoXML'
import { useEntityManager } from '../base/useEntityManager'
import { announce } from '../kit/screen/announce'

/** Something that somebody wrote. */
interface Words {
  addedBy: string | undefined
  addedAt: string
  /** Entity markup. */
  getText: () => string
}

/** Lets screen readers say what others write while it is seen. */
export function useSpokenWords(all: readonly Words[], isSeen: boolean): void {
  const entityManager = useEntityManager()
  const spokenUntil = useRef(ServerTime.timestamp())
  useEffect(() => {
    const news = all.filter(({ addedAt }) => addedAt > spokenUntil.current)
    for (const { addedBy, addedAt, getText } of news) {
      if (addedAt > spokenUntil.current) spokenUntil.current = addedAt
      if (!isSeen || addedBy === entityManager.user?.id) continue
      const name = entityManager.getCollection('USER').get(addedBy)?.getFirstName()
      announce([name, getTextFromBriskoXML(getText())].filter(Boolean).join('\n'))
    }
  }, [all, isSeen, entityManager])
}
