import { useState } from 'react'
import { readDraft } from '../../../app/drafts'
import { isEqual } from '../../../app/isEqual'
import { useKeptDraft } from '../../base/useKeptDraft'
import { useUserId } from '../../base/useUserId'
import type { ScreenNavigation } from '../../kit/screen/navigation'
import { NOBODY } from './newPeople'
import { useDocumentSource } from './useDocumentSource'
import { useForgetting } from './useNewDocument'

/** Who is to be on a new document, and what it is filled from. Both are kept as long as its name. */
export function useNewChoices(
  type: 'PROJECT' | 'PAPER',
  navigation: ScreenNavigation,
  keepAs: string,
  firstId = '',
) {
  const userId = useUserId() ?? ''
  const place = `new:${userId}:${keepAs}:choices`
  const first = { people: NOBODY, sourceId: firstId }
  const [begun] = useState(() => readDraft<typeof first>(userId, place) ?? first)
  const [people, setPeople] = useState(begun.people)
  const { source, setSourceId } = useDocumentSource(type, begun.sourceId)
  const choices = { people, sourceId: source?.id ?? '' }
  useForgetting(navigation, useKeptDraft(place, isEqual(choices, first) ? null : choices))
  return { people, setPeople, source, setSourceId }
}
