import { registerToastShower } from '../../../platform/toasts'
import { createSharedState } from '../sharedState'

export interface SnackbarOptions {
  text: string
  /** Milliseconds; then it goes by itself. */
  duration?: number
  /** Keeps it clear of what stands at the bottom of the screen. */
  offset?: number
  action?: { label: string; onPress: () => void }
}

const DURATIONS = { short: 2000, long: 3500 }
/** People read the message, then reach for its button. */
const WITH_ACTION = 6000
/** Above the floating buttons. */
export const TOAST_OFFSET = 94

export const snackbarState = createSharedState<SnackbarOptions | null>(null)

let timer: ReturnType<typeof setTimeout> | undefined

/** Shows a short message at the bottom of the screen, in place of an older one. */
export function showSnackbar(options: SnackbarOptions): void {
  clearTimeout(timer)
  const usual = options.action ? WITH_ACTION : DURATIONS.long
  timer = setTimeout(hideSnackbar, options.duration ?? usual)
  snackbarState.set(options)
}

export function hideSnackbar(): void {
  clearTimeout(timer)
  snackbarState.set(null)
}

// Toasts look the same, so that one never covers the other.
registerToastShower((text, duration) =>
  showSnackbar({ text, duration: DURATIONS[duration], offset: TOAST_OFFSET }),
)
