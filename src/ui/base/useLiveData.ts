import { useCallback, useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useEntityListener } from './useEntityListener'
import { useForceRender } from './useForceRender'
import type { EventSource } from './ViewEvents'

interface LiveData<Value> extends EventSource {
  readonly value: Value
  listen(): () => void
}

/**
 * An extract of the store that keeps itself up to date, for screens over more entities than can be
 * read anew at each change; others take `useLiveList`. A load of all data tells no listeners, and may
 * bring another store, so the extract is then made anew.
 */
export function useLiveData<Value>(
  Extract: new (entityManager: EntityManager) => LiveData<Value>,
): Value {
  const create = useCallback(
    () => new Extract(appInstance.controller?.entityManager as EntityManager),
    [Extract],
  )
  const [data, setData] = useState(create)
  const renew = useCallback(() => setData(create), [create])
  useEntityListener(EventBus, 'em:user:set', renew)
  useLayoutEffect(() => data.listen(), [data])
  useForceRender(data)
  return data.value
}
