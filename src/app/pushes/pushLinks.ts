import type { TextKey } from '../../i18n/tables'
import { type EntityRouteName, getEntityRoute } from '../routes/entityRoutes'
import type { PushRoute } from './pushNavigator'

interface LinkType {
  routeName: EntityRouteName
  bodyText: TextKey
}

const LINK_TYPES = new Map<string, LinkType>([
  ['project', { routeName: 'Project', bodyText: 'Tap to view Task Board' }],
  ['task', { routeName: 'Task', bodyText: 'Tap to view task' }],
  ['paper', { routeName: 'Paper', bodyText: 'Tap to view Mind Map' }],
  ['paperitem', { routeName: 'PaperItem', bodyText: 'Tap to view branch' }],
  ['discussion', { routeName: 'People', bodyText: 'Tap to view chat' }],
])

const ANY_TYPE_ROUTE: PushRoute = { routeName: 'Notifications', params: { view: 'UNREAD' } }
const ANY_TYPE_TEXT: TextKey = 'Tap to view notifications'

/** The type and the id of what a notification is about, from "task://<id>". */
const splitLink = (link = '') => link.split('://') as [type: string, id?: string]

/** Where an opened notification leads; nowhere when its link names no id. */
export function getLinkRoute(link: string | undefined): PushRoute | null {
  const [type, id] = splitLink(link)
  if (!id) return null
  const known = LINK_TYPES.get(type)
  if (!known) return ANY_TYPE_ROUTE
  return getEntityRoute(known.routeName, id)
}

/** What a notification says below its title. */
export function getLinkText(link: string | undefined): TextKey {
  return LINK_TYPES.get(splitLink(link)[0])?.bodyText ?? ANY_TYPE_TEXT
}
