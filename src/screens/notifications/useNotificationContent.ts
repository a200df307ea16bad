import { useCallback, useEffect, useState } from 'react'
import { readError } from '../../api/errorBody'
import type { EntityManager } from '../../entities/EntityManager'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import { nextTurn } from '../../platform/turn'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { findEntity } from '../../ui/markup/findEntity'
import { fetchDependantTasks, lacksDependantTasks } from './fetchDependantTasks'
import { findMissingEntity } from './missingEntity'
import { type NotificationEntities, resolveEntities } from './resolveEntities'

export interface NotificationContent extends NotificationEntities {
  /** What is missing is on its way. */
  isLoading: boolean
  /** Why it can't be had, as the service calls it; "UNKNOWN" where it gives no reason. */
  failure: string | null
}

/** How the search for what is missing has ended. */
type Outcome = { failure: string | null }

const FOUND: Outcome = { failure: null }

type Data = NotificationModel['attributes']['data']

/** Follows what a notification tells of. What the device lacks of it is fetched once. */
export function useNotificationContent(
  notification: NotificationModel,
  data: Data,
): NotificationContent {
  const entityManager = useEntityManager()
  const entities = resolveEntities(data, entityManager)
  const isMissing = findMissingEntity(data, entities) !== null
  const [outcome, setOutcome] = useState<Outcome | null>(() => {
    const lacksTasks =
      notification.isTypeDependantTasks() && lacksDependantTasks(data, entityManager)
    return isMissing || lacksTasks ? null : FOUND
  })
  const isSearching = outcome === null
  useEffect(
    () => (isSearching ? search(notification, data, setOutcome, entityManager) : undefined),
    [isSearching, notification, data, entityManager],
  )

  const { task, group, paperItem, projectBoardItem, discussionMessage } = entities
  useForceRender(task, 'change:groupId change:projectId')
  useForceRender(group, 'change:style')
  const subject = task ?? paperItem ?? projectBoardItem ?? discussionMessage
  const onRemove = useCallback(
    // One that is fetched anew leaves too, and is back by the next turn.
    (model: unknown) => model === subject && nextTurn(() => setOutcome({ failure: 'NOT_FOUND' })),
    [subject],
  )
  const type = subject?.entityType
  useEntityListener(type && entityManager.collections[type], 'remove', onRemove)

  return { ...entities, isLoading: isSearching, failure: (isMissing && outcome?.failure) || null }
}

/** First what the notification names, then the tasks that moved. Returns what ends the search. */
function search(
  notification: NotificationModel,
  data: Data,
  onEnd: (outcome: Outcome) => void,
  entityManager: EntityManager,
): () => void {
  let isOver = false
  let endTasks: (() => void) | undefined
  const finish = (outcome: Outcome) => {
    if (isOver) return
    if (!notification.isTypeDependantTasks()) onEnd(outcome)
    else endTasks = fetchDependantTasks(data, () => onEnd(outcome), entityManager)
  }
  const take = (model: unknown, refusal?: Parameters<typeof readError>[0]) =>
    finish(model ? FOUND : { failure: (refusal && readError(refusal)?.code) || 'UNKNOWN' })
  const missing = findMissingEntity(data, resolveEntities(data, entityManager))
  // A document that is held is fetched too, for what lies in it.
  if (missing) findEntity(missing.type, missing.id, take, entityManager, true)
  else finish(FOUND)
  return () => {
    isOver = true
    endTasks?.()
  }
}
