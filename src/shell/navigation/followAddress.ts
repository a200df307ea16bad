import { getRouteKey } from '../../app/routes/entityRoutes'
import { isAuthRoute } from '../../app/routes/routes'
import { addressBar } from '../../platform/addressBar'
import { backButton } from '../../platform/backButton'
import { nextTurn } from '../../platform/turn'
import { findPathTarget, getPath } from './paths'
import type { RootNavigator } from './RootNavigator'
import type { NavigateOptions, StackRoute } from './stackRoutes'

/** Screens without an address show that of the screen below them. */
const getShownPath = (routes: readonly StackRoute[]): string =>
  routes.map(getPath).findLast((path) => path !== null) ?? ''

/**
 * Keeps the browser's history in step with the open screens: one place a screen, each with its
 * address. Back and forward close and open screens.
 */
class AddressFollower {
  /** The place of the first open screen; unknown until there is one. */
  private first: number | null = null
  private place = addressBar.getPlace()
  /** After a reload, the places before this one have the addresses of screens that closed with the page. */
  private firstShown = this.place
  private isMoving = false
  /** Where the first screen was shown, as long as the start may open more on it at once. */
  private startPlace: number | null = null

  /**
   * Whether a dialog or the menu lies over the first screen. It has a place of its own then: going back
   * would else lead to the page before the app.
   */
  private isCovered = false

  constructor(private readonly navigator: RootNavigator) {}

  /** Who waits for the button may change several times in one go. */
  readonly onAwaited = (): void =>
    nextTurn(() => {
      if (this.isCovered === backButton.isAwaited()) return
      this.isCovered = !this.isCovered
      this.follow()
    })

  /** Brings the history in line with what is open. */
  readonly follow = (): void => {
    const { routes } = this.navigator
    if (this.isMoving || routes.length === 0) return
    const first = this.findFirst(routes.length)
    const last = first + routes.length - (this.isCovered && routes.length === 1 ? 0 : 1)
    if (this.place > last) {
      this.moveTo(last)
      return
    }
    const show = (change: 'push' | 'replace') => {
      const count = this.place - first + 1
      addressBar[change](getShownPath(routes.slice(0, count)), count > routes.length)
    }
    show('replace')
    this.firstShown = Math.min(this.firstShown, this.place)
    while (this.place < last) {
      this.place += 1
      show('push')
    }
  }

  private findFirst(count: number): number {
    if (this.first === null) {
      this.startPlace = this.place
      nextTurn(() => {
        this.startPlace = null
      })
    }
    if (this.first === null || this.place === this.startPlace) {
      // After a reload, the places before this one still belong to the same screens.
      const top = this.place - (addressBar.isCover() ? 1 : 0)
      this.first = Math.max(0, top - (count - 1))
    }
    return this.first
  }

  /** The user has moved in the browser's history. */
  readonly onMove = (place: number, path: string): void => {
    const count = this.place - place
    this.place = place
    const { routes } = this.navigator
    if (routes.length === 0) return
    if (count < 0) {
      // What lay over a screen doesn't open again.
      if (!addressBar.isCover()) this.openPath(path)
    } else if (!backButton.press()) {
      // A dialog, or whatever else waits for the button, closes before the screen does.
      this.isCovered = false
      if (count < routes.length && !this.isClosed(place, path)) this.navigator.close(count)
      else this.goBackToBefore(path)
    }
    this.follow()
  }

  private moveTo(place: number): void {
    this.isMoving = true
    addressBar.move(place - this.place, () => {
      this.place = place
      this.isMoving = false
      this.follow()
    })
  }

  /** Whether this was the place of another screen than those that are open since the reload. */
  private isClosed(place: number, path: string): boolean {
    const { routes } = this.navigator
    const isOpen = routes.some((_, at) => getShownPath(routes.slice(0, at + 1)) === path)
    return place < this.firstShown && !isOpen
  }

  /** These screens were closed with the page: their addresses are all that is left of them. */
  private goBackToBefore(path: string): void {
    this.first = this.place
    const home = { routeName: this.navigator.root === 'Auth' ? 'Onboarding' : 'Home' }
    this.navigator.reset([this.findTarget(path) ?? home])
  }

  private openPath(path: string): void {
    const target = this.findTarget(path)
    if (target) this.navigator.navigate(target)
  }

  /** The screen of an address, unless it belongs to the part of the app that isn't shown. */
  private findTarget(path: string): NavigateOptions | null {
    const [pathname = '', search = ''] = path.split('?')
    const target = findPathTarget(pathname, Object.fromEntries(new URLSearchParams(search)))
    if (!target || isAuthRoute(target.routeName) !== (this.navigator.root === 'Auth')) return null
    return { ...target, key: getRouteKey(target.routeName, target.params) }
  }
}

/** Returns what ends it. */
export function followAddress(navigator: RootNavigator): () => void {
  const follower = new AddressFollower(navigator)
  const stopListening = addressBar.listen(follower.onMove)
  const stopAwaiting = backButton.onAwaited(follower.onAwaited)
  navigator.on('change', follower.follow)
  follower.follow()
  return () => {
    stopListening()
    stopAwaiting()
    navigator.off('change', follower.follow)
  }
}
