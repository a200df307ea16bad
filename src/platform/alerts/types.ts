export interface AlertButton {
  text: string
  /**
   * On iOS, the way out that changes nothing has a look and a place of its own. What deletes is red there
   * and in browsers.
   */
  style?: 'cancel' | 'destructive'
  onPress?: () => void
}

export interface AlertOptions {
  title: string
  message?: string
  /** Up to three, in this order; without any, one that says "OK". */
  buttons?: readonly AlertButton[]
  /** Whether the user may also leave it without a choice, by a tap beside it or the back key. */
  dismissable?: boolean
  /** Called when they have done so. */
  onDismiss?: () => void
  /**
   * Given what takes the alert away without an answer. Phones can't, but there its answer does nothing any more.
   */
  onShow?: (close: () => void) => void
}

export type ShowAlert = (options: AlertOptions) => void

/** Closes all alerts in the same way: they have lost their user. */
export type CloseAlerts = () => void

/** Whether somebody is writing right now: an alert would take their next letters. Only browsers tell. */
export type IsWriting = () => boolean
