import { useEffect, useLayoutEffect, useState } from 'react'
import { useEntityManager } from '../base/useEntityManager'
import type { MentionDraft } from './mentionDraft'

const PREFIX = 'typed:'

/** The page may be loaded anew at any time, also by the app itself: see `renewApp`. */
export function useDraft(empty: MentionDraft, keepAs?: string) {
  const { user } = useEntityManager()
  const key = keepAs && `${PREFIX}${user?.id}:${keepAs}`
  const [draft, setDraft] = useState(empty)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first time
  useLayoutEffect(() => {
    const kept = key && read(key)
    // A text that the field began with would have its cursor in front.
    if (kept) setDraft(kept)
  }, [])
  useEffect(() => {
    if (!key || draft.text === '') return
    keep(key, JSON.stringify(draft))
    // With its screen the text goes. A reload of the page closes no screen.
    return () => keep(key, '')
  }, [key, draft])
  return [draft, setDraft] as const
}

/** Drops what was typed before a reload on screens that nobody has opened since. */
export function forgetDrafts(): void {
  try {
    for (const key of Object.keys(sessionStorage)) if (key.startsWith(PREFIX)) keep(key, '')
  } catch {
    // The browser keeps nothing for the page.
  }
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
