import { useEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { useEntityListener } from '../base/useEntityListener'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { type SearchPace, SearchSession } from './SearchSession'

/** A search that lasts as long as the view. */
export function useSearchSession(pace?: SearchPace): SearchSession {
  const entityManager = useEntityManager()
  const [session] = useState(
    () => new SearchSession(entityManager, () => appInstance.controller?.isOnline ?? true, pace),
  )
  useForceRender(session)
  useEntityListener(EventBus, 'em:user:set', session.renew)
  useEffect(() => () => session.stop(), [session])
  return session
}
