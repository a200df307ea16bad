import { createSharedState } from '../sharedState'

export interface TooltipOptions {
  /** Names it when it is to be hidden. */
  id: string
  text: string
  /** The point of the window that it belongs to. */
  x: number
  y: number
}

export const tooltipState = createSharedState<TooltipOptions | null>(null)

/** Shows a text at a point of the window until it is hidden. */
export function showTooltip(options: TooltipOptions): void {
  tooltipState.set(options)
}

export function hideTooltip(id: string): void {
  if (tooltipState.get()?.id === id) tooltipState.set(null)
}
