import { useCallback } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { UserModel } from '../../../models/people/UserModel'
import { useLiveRows } from '../../../ui/base/useLiveList'

const TYPES = ['DISCUSSION', 'USER'] as const

const NOBODY: readonly UserModel[] = []

/** The members of a group who are held. */
export function useGroupMembers(discussion: DiscussionModel | undefined): readonly UserModel[] {
  const read = useCallback(
    (entityManager: EntityManager) => discussion?.getMemberUsers(entityManager) ?? NOBODY,
    [discussion],
  )
  return useLiveRows(TYPES, read)
}
