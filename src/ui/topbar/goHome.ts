import { getNavigation } from '../kit/screen/navigation'

/** Leaves the home screen as the only one. */
export function goHome(): void {
  getNavigation()?.reset([{ routeName: 'Home' }])
}
