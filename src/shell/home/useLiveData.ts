import { useCallback, useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useForceRender } from '../../ui/base/useForceRender'
import type { EventSource } from '../../ui/base/ViewEvents'

interface LiveData<Value> extends EventSource {
  readonly value: Value
  listen(): () => void
}

/**
 * An extract of the store that is followed while the view is there. A load of all data tells no
 * listeners, and may bring another store, so the extract is then made anew.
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
