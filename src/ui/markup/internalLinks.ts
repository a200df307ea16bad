import { getRouteKey } from '../../app/routes/entityRoutes'
import { findPathTarget } from '../../app/routes/paths'
import { AppConfig } from '../../basics/appConfig'
import type { RouteTarget } from '../kit/screen/navigation'
import type { Navigator } from './openScreen'

/** The web app's pages of single things; their addresses are those of the screens here. */
const PAGES = [
  '/projects/',
  '/tasks/',
  '/whiteboards/',
  '/whiteboard-elements/',
  '/mindmaps/',
  '/branches/',
  '/chat/',
]

const withoutScheme = (url: string): string => url.replace(/^https?:\/\//i, '')

/** What follows the web app's address; nothing for links to anywhere else. */
function getPath(url: string): string | undefined {
  const base = withoutScheme(AppConfig.services.webapp.url)
  const address = withoutScheme(url)
  return address.toLowerCase().startsWith(base.toLowerCase())
    ? address.slice(base.length)
    : undefined
}

/** Whether a link leads into the service's own web app. */
export function isInternalLink(url: string): boolean {
  const path = getPath(url)
  return PAGES.some((page) => path?.startsWith(page))
}

/** The web app has more pages below some of these, for which the screen above them stands in. */
function findScreen(path: string): ReturnType<typeof findPathTarget> {
  const parts = path.split('/').filter(Boolean)
  while (parts.length > 0) {
    const target = findPathTarget(parts.join('/'))
    if (target) return target
    parts.pop()
  }
  return null
}

/** Opens what a link into the web app shows; false when no screen here shows it. */
export function handleInternalLink(url: string, navigation: Navigator): boolean {
  const [path = ''] = getPath(url)?.split(/[?#]/, 1) ?? []
  const target = isInternalLink(url) && findScreen(path)
  if (!target) return false
  const { routeName, params } = target
  navigation.navigate({ ...target, key: getRouteKey(routeName, params) } as unknown as RouteTarget)
  return true
}
