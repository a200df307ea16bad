import { log } from '../../log'

export type ToastDuration = 'short' | 'long'
type ToastShower = (text: string, duration: ToastDuration) => void

let show: ToastShower | null = null

/** The user interface draws the toasts; null when it goes. */
export function registerToastShower(shower: ToastShower | null): void {
  show = shower
}

/** Shows a short text that goes by itself. It is for the user's eyes, so it is never logged. */
export function showToast(text: string, duration: ToastDuration): void {
  if (show) show(text, duration)
  else log('Toast: not shown, no screen is there yet')
}
