import { useMemo } from 'react'
import type { CommentRecord } from '../../models/attributeTypes'
import { UserModel } from '../../models/people/UserModel'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'

/** Who wrote something: as the device knows them, else as the comment remembers them. */
export function useAuthor(addedBy: string | undefined, comment?: CommentRecord): UserModel | null {
  const users = useEntityManager().getCollection('USER')
  const held = useEntityValue(addedBy ? users : null, 'add remove', () => users.get(addedBy))
  const remembered = comment?.addedByObject
  const kept = useMemo(() => (remembered ? new UserModel(remembered) : null), [remembered])
  return held ?? kept
}
