import { getNavigation } from '../kit/navigation'

/** Leaves the home screen as the only one. */
export function goHome(): void {
  getNavigation()?.reset([{ routeName: 'Home' }])
}
