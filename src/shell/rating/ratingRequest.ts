import { EventBus } from '../../basics/eventBus'

/**
 * The request to ask the user for a rating. It may come before the screens are there, so it waits for
 * whoever shows it, and counts only then.
 */
let onShown: (() => void) | null = null

export function requestRating(countShown: () => void): void {
  onShown = countShown
  EventBus.trigger('rateBrisko:showPopup')
}

/** Tells whether the user is to be asked now; whoever takes the request has to show it. */
export function takeRatingRequest(): boolean {
  const count = onShown
  onShown = null
  count?.()
  return count !== null
}

/** It was meant for the user who has signed out. */
export function forgetRatingRequest(): void {
  onShown = null
}
