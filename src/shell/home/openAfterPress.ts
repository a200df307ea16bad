import type { PlainRouteName } from '../../app/routes/routeParams'
import { getNavigation } from '../../ui/kit/navigation'

/** Opens a screen once the press has been drawn. */
export function openAfterPress(routeName: PlainRouteName): void {
  requestAnimationFrame(() => getNavigation()?.navigate({ routeName }))
}
