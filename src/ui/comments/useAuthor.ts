import { useMemo } from 'react'
import type { CommentRecord } from '../../models/attributeTypes'
import { UserModel } from '../../models/people/UserModel'
import { useUser } from '../base/useUser'

/** Who wrote something: as the device knows them, else as the comment remembers them. */
export function useAuthor(addedBy: string | undefined, comment?: CommentRecord): UserModel | null {
  const held = useUser(addedBy)
  const remembered = comment?.addedByObject
  const kept = useMemo(() => (remembered ? new UserModel(remembered) : null), [remembered])
  return held ?? kept
}
