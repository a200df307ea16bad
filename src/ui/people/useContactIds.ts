import { useMemo } from 'react'
import { listContactIds } from '../../models/people/contacts'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'

/** Whom the user could add to a document: the dialogs themselves leave out who is there already. */
export function useContactIds(): readonly string[] {
  const { user } = useEntityManager()
  const contacts = useEntityValue(user, 'change:contacts', () => user?.get('contacts'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the user's answer follows from them
  return useMemo(() => listContactIds(user), [user, contacts])
}
