import { showToast, type ToastDuration } from '../../platform/toasts'

const DURATION = { LONG: 'long', SHORT: 'short' } as const satisfies Record<string, ToastDuration>

/** A short message at the bottom of the screen that goes by itself. */
export const Toast = {
  DURATION,
  show(message: string, duration: ToastDuration = DURATION.SHORT): void {
    showToast(message, duration)
  },
}
