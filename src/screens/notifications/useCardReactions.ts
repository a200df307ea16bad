import { useCallback, useState } from 'react'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useReactionPicker } from '../../ui/emoji/useReactionPicker'
import { mayReactOnBoard } from '../../ui/feed/feedRights'
import { useMayReact } from '../../ui/feed/useMayReact'
import type { NotificationRowProps } from './notificationRow'
import { useIsMember } from './useIsMember'

type Entry = Parameters<NotificationRowProps['onAddReactionPress']>[0]

/** The choice of an emoji for an entry of a card. It closes with the right to react to that entry. */
export function useCardReactions() {
  const [entry, setEntry] = useState<Entry | null>(null)
  const { onAddReactionPress: open, reactionPicker } = useReactionPicker(useMayReactTo(entry))
  const onAddReactionPress = useCallback(
    (next: Entry) => {
      setEntry(next)
      open(next)
    },
    [open],
  )
  return { onAddReactionPress, reactionPicker }
}

/** Where a message or an entry of a history belongs. */
type Place = Partial<Record<'discussionId' | 'taskId' | 'projectId', string | null>>

function useMayReactTo(entry: Entry | null): boolean {
  const entityManager = useEntityManager()
  const { discussionId, taskId, projectId }: Place = entry?.attributes ?? {}
  const isMember = useIsMember(entityManager.getCollection('DISCUSSION').get(discussionId))
  const task = entityManager.getCollection('TASK').get(taskId) ?? null
  const boardId = task ? task.get('projectId') : projectId
  const project = entityManager.getCollection('PROJECT').get(boardId) ?? null
  return useMayReact({ task, project }, mayReactOnBoard) || isMember
}
