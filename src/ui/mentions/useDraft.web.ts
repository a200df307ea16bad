import { useEffect, useState } from 'react'
import { useEntityManager } from '../base/useEntityManager'
import type { MentionDraft } from './mentionDraft'

/** The page may be loaded anew at any time, also by the app itself: see `renewApp`. */
export function useDraft(empty: MentionDraft, keepAs?: string) {
  const { user } = useEntityManager()
  const key = keepAs && `typed:${user?.id}:${keepAs}`
  const [draft, setDraft] = useState(() => (key && read(key)) || empty)
  useEffect(() => {
    if (!key || draft.text === '') return
    keep(key, JSON.stringify(draft))
    // With its screen the text goes. A reload of the page closes no screen.
    return () => keep(key, '')
  }, [key, draft])
  return [draft, setDraft] as const
}

function read(key: string): MentionDraft | null {
  try {
    return JSON.parse(sessionStorage.getItem(key) ?? 'null')
  } catch {
    return null
  }
}

function keep(key: string, text: string): void {
  try {
    sessionStorage.removeItem(key)
    if (text) sessionStorage.setItem(key, text)
  } catch {
    // The browser keeps nothing for the page, or not that much.
  }
}
