import { getEntityRoute } from '../../app/routes/entityRoutes'
import type { Navigation } from '../kit/screen/navigation'

/** The screens that links in texts lead to. */
export type EntityScreen = 'Project' | 'Task' | 'Whiteboard' | 'Paper' | 'PaperItem' | 'People'

export type Navigator = Pick<Navigation, 'navigate'>

export function openScreen(navigation: Navigator, routeName: EntityScreen, id: string): void {
  navigation.navigate(getEntityRoute(routeName, id))
}
