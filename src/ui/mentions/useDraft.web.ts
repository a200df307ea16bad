import { useEffect, useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { useEntityManager } from '../base/useEntityManager'
import type { MentionDraft } from './mentionDraft'

const PREFIX = 'typed:'

const keyOf = (name: string, { user }: EntityManager) => `${PREFIX}${user?.id}:${name}`

/** What was being typed when the page was loaded anew, until its composer is there again. */
const left = new Map(readAll())

/** The page may be loaded anew at any time, also by the app itself: see `renewApp`. */
export function useDraft(empty: MentionDraft, keepAs?: string) {
  const entityManager = useEntityManager()
  const key = keepAs && keyOf(keepAs, entityManager)
  const [draft, setDraft] = useState(empty)
  // Once the composer has put in what it begins with: a text that was there at first would have its cursor
  // in front.
  useEffect(() => {
    const kept = key && left.get(key)
    if (!kept) return
    left.delete(key)
    setDraft(JSON.parse(kept))
  }, [key])
  useEffect(() => {
    if (!key || draft.text === '') return
    keep(key, JSON.stringify(draft))
    // With its screen the text goes. A reload of the page closes no screen.
    return () => keep(key, '')
  }, [key, draft])
  return [draft, setDraft] as const
}

/** Whether this was being typed when the page was loaded anew. */
export const isDraftLeft = (name: string, entityManager: EntityManager): boolean =>
  left.has(keyOf(name, entityManager))

/** Drops what was typed before a reload on screens that nobody has opened since. */
export function forgetDrafts(): void {
  left.clear()
  for (const [key] of readAll()) keep(key, '')
}

function readAll(): [key: string, text: string][] {
  try {
    return Object.entries<string>(sessionStorage).filter(([key]) => key.startsWith(PREFIX))
  } catch {
    // The browser keeps nothing for the page.
    return []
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
