import { AppConfig } from '../../app/appConfig'
import { type EntityScreen, type Navigator, openScreen } from './openScreen'

/** The web app's pages, and the screens that show the same here. Elements have none of their own. */
const SCREENS: Readonly<Record<string, EntityScreen | null>> = {
  '/projects/': 'Project',
  '/tasks/': 'Task',
  '/whiteboards/': 'Whiteboard',
  '/whiteboard-elements/': null,
  '/mindmaps/': 'Paper',
  '/branches/': 'PaperItem',
  '/chat/': 'People',
}

const PAGES = Object.keys(SCREENS)

const withoutScheme = (url: string): string => url.replace(/^https?:\/\//i, '')

/** What follows the web app's address; nothing for links to anywhere else. */
function getPath(url: string): string | undefined {
  const base = withoutScheme(AppConfig.services.webapp.url)
  const address = withoutScheme(url)
  return address.toLowerCase().startsWith(base.toLowerCase())
    ? address.slice(base.length)
    : undefined
}

const findPage = (path: string | undefined) => PAGES.find((page) => path?.startsWith(page))

/** Whether a link leads into the service's own web app. */
export const isInternalLink = (url: string): boolean => findPage(getPath(url)) !== undefined

/** Opens what a link into the web app shows; false when no screen here shows it. */
export function handleInternalLink(url: string, navigation: Navigator): boolean {
  const path = getPath(url)?.split(/[?#]/, 1)[0]
  const page = findPage(path)
  const screen = page && SCREENS[page]
  if (!path || !page || !screen) return false
  const rest = path.slice(page.length)
  // Below a branch or a chat the web app has pages of its own.
  const hasParts = (screen === 'PaperItem' || screen === 'People') && rest.includes('/')
  const id = hasParts ? rest.slice(0, rest.lastIndexOf('/')) : rest
  if (id) openScreen(navigation, screen, id)
  return Boolean(id)
}
