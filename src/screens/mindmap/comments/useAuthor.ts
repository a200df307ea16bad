import { useMemo } from 'react'
import { UserModel } from '../../../models/people/UserModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import type { BranchEntry } from './branchComments'

/** Who wrote something: as the device knows them, else as the comment remembers them. */
export function useAuthor({
  addedBy,
  comment,
}: Pick<BranchEntry, 'addedBy' | 'comment'>): UserModel | null {
  const users = useEntityManager().getCollection('USER')
  const held = useEntityValue(users, 'add remove', () => users.get(addedBy))
  const remembered = comment?.addedByObject
  const kept = useMemo(() => (remembered ? new UserModel(remembered) : null), [remembered])
  return held ?? kept
}
