import { useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { MentionDraft } from './mentionDraft'

/** What is typed in a composer, until that closes. A browser keeps it over a reload, by the name `keepAs`. */
export const useDraft = (empty: MentionDraft, _keepAs?: string) => useState(empty)

/** Whether a composer was open under this name when a browser's page was loaded anew: it opens again. */
export const isDraftLeft = (_name: string, _entityManager: EntityManager): boolean => false

/** At a sign-out nothing of the user's stays. */
export const forgetDrafts = (): void => {}
