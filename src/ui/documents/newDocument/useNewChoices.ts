import { useCallback, useState } from 'react'
import { keepDraft, readDraft } from '../../../app/drafts'
import { isEqual } from '../../../app/isEqual'
import { useKeptDraft } from '../../base/useKeptDraft'
import { useUserId } from '../../base/useUserId'
import type { ScreenNavigation } from '../../kit/screen/navigation'
import { NOBODY } from './newPeople'
import { useDocumentSource } from './useDocumentSource'
import { useForgetting } from './useNewDocument'

/** Where the addresses wait that somebody types for the members of a new document. */
export const getAddressPlace = (userId: string, type: 'PROJECT' | 'PAPER'): string =>
  `members:${userId}:${type}`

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
  // A dialog that a reload has closed leaves its addresses to the form.
  useForgetting(
    navigation,
    useCallback(() => keepDraft(userId, getAddressPlace(userId, type), null), [userId, type]),
  )
  return { people, setPeople, source, setSourceId }
}
