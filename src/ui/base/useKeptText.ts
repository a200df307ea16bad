import { useState } from 'react'
import { readDraft } from '../../app/drafts'
import { useKeptDraft } from './useKeptDraft'
import { useUserId } from './useUserId'

/** The text of a plain field, as by `useState`. It waits for whoever wrote it until it is sent or emptied. */
export function useKeptText(place: string) {
  const userId = useUserId()
  const [text, setText] = useState(() => (userId && readDraft<string>(userId, place)) || '')
  const forget = useKeptDraft(place, text || null)
  const change = (next: string) => {
    // The field may close with it.
    if (!next) forget()
    setText(next)
  }
  return [text, change] as const
}
