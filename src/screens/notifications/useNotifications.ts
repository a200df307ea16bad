import { useCallback, useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useForceRender } from '../../ui/base/useForceRender'
import type { NotificationsView } from './NotificationList'
import { NotificationPages } from './NotificationPages'

/** The notifications of a view, always up to date. */
export function useNotifications(view: NotificationsView): NotificationPages {
  const create = useCallback(
    () => new NotificationPages(appInstance.controller?.entityManager as EntityManager, view),
    [view],
  )
  const [pages, setPages] = useState(create)
  // A load of all data tells no listeners, and may bring another store.
  const renew = useCallback(() => setPages(create), [create])
  useEntityListener(EventBus, 'em:user:set', renew)
  // Before the others, which begin to load.
  useForceRender(pages)
  useForceRender(pages.list)
  useLayoutEffect(() => pages.listen(), [pages])
  useLayoutEffect(() => pages.show(view), [pages, view])
  return pages
}
