import type { RouteTarget } from '../../../app/routes/routeParams'

export type { RouteTarget }

/** What screens and widgets may ask of the navigator. */
export interface Navigation {
  navigate(to: RouteTarget): void
  goBack(): void
  /** Puts these screens in the place of all that are open. */
  reset(routes: readonly RouteTarget[]): void
}

/** The navigator as one screen sees it. */
export interface ScreenNavigation extends Navigation {
  /** Puts another screen in this one's place. */
  replace(to: RouteTarget): void
  /** Closes this screen, with all that lies above it. Once it is closed, nothing. */
  leave(): void
  /** Merges these into the screen's parameters; they come back in its `params`. */
  setParams(params: Record<string, unknown>): void
  isFocused(): boolean
  /** Whether the screen has been left. It hasn't where all screens went, as at a sign-out. */
  isClosed(): boolean
  /** Calls the handler each time the screen comes to the top. Returns what ends that. */
  onFocus(handler: () => void): () => void
  /** Calls the handler each time another screen covers this one, or it is left. */
  onBlur(handler: () => void): () => void
  /** Only the home screen offers the side menu. */
  openDrawer(): void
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

/** The app's navigator, whichever there is when something is opened. */
export const appNavigation: Pick<Navigation, 'navigate'> = {
  navigate: (to) => current?.navigate(to),
}
