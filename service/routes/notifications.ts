import { addNotifications } from '../entities/content'
import { Payload } from '../entities/Payload'
import { ok } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { findNotifications } from '../notifications/findNotifications'
import { pickNewest } from '../notifications/pickNewest'

const NOTIFICATIONS_PER_PAGE = 20

export const notificationRoutes = [
  /** One page of the user's notifications, newest first; `lt` is the time of the last one held. */
  route(
    'GET',
    '/api/v2/notifications',
    signedIn((call, { store }, { _id: userId }) => {
      const [before, dismissed] = [call.query('lt'), call.query('dismissed')]
      const wanted = findNotifications(store, userId)
        .filter((each) => !before || each.timestamp < before)
        .filter((each) => !dismissed || String(each.dismissed) === dismissed)
      const page = pickNewest(wanted, NOTIFICATIONS_PER_PAGE)
      const payload = new Payload(store, userId)
      addNotifications(payload, store, userId, page)
      return ok({ ...payload.toBody(['NOTIFICATION']), more: wanted.length > page.length })
    }),
  ),
]
