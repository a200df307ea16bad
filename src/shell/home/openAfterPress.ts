import type { PlainRouteName } from '../../app/routes/routeParams'
import { getNavigation } from '../../ui/kit/screen/navigation'

/** Opens a screen once the press has been drawn. */
export function openAfterPress(routeName: PlainRouteName): void {
  requestAnimationFrame(() => getNavigation()?.navigate({ routeName }))
}
