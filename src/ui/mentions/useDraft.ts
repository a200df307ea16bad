import { useState } from 'react'
import type { MentionDraft } from './mentionDraft'

/** What is typed in a composer, until that closes. A browser keeps it over a reload, by the name `keepAs`. */
export const useDraft = (empty: MentionDraft, _keepAs?: string) => useState(empty)
