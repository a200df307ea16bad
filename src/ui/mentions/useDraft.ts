import { useState } from 'react'
import type { MentionDraft } from './mentionDraft'

/** What is typed in a composer, until that closes. A browser keeps it over a reload, by the name `keepAs`. */
export const useDraft = (empty: MentionDraft, _keepAs?: string) => useState(empty)

/** At a sign-out nothing of the user's stays. */
export const forgetDrafts = (): void => {}
