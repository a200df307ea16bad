import { hideSnackbar, snackbarState } from '../ui/kit/messages/snackbar'
import { getShownRoute, type NavigationState } from './navigation/navigationState'

/**
 * A message with a button belongs to the screen that it came on, and would cover the tools of the next one. Without
 * a button it may tell why the user is there.
 */
export function hideLeftMessage(before: NavigationState, after: NavigationState): void {
  const hasLeft = getShownRoute(before).key !== getShownRoute(after).key
  if (hasLeft && snackbarState.get()?.action) hideSnackbar()
}
