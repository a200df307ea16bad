import { getNavigation, type NavigateOptions, type Navigation } from '../kit/navigation'

/** The app's navigator can also put other screens in the place of all that are open. */
type StackNavigation = Navigation & { reset(routes: readonly NavigateOptions[]): void }

/** Leaves the home screen as the only one. */
export function goHome(): void {
  const navigation = getNavigation() as StackNavigation | null
  navigation?.reset([{ routeName: 'Home' }])
}
