export interface NavigateOptions {
  routeName: string
  key?: string
  params?: Record<string, unknown>
}

/** What screens and widgets may ask of the navigator. */
export interface Navigation {
  navigate(to: NavigateOptions): void
  goBack(): void
  /** Puts these screens in the place of all that are open. */
  reset(routes: readonly NavigateOptions[]): void
}

let current: Navigation | null = null

/** The root component hands its navigator over once it is ready, and null when it goes. */
export function setNavigation(navigation: Navigation | null): void {
  current = navigation
}

/** The app's navigator, or null before there is one. */
export function getNavigation(): Navigation | null {
  return current
}
