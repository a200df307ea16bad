import { useSharedState } from '../sharedState'
import { Message } from './Message'
import { snackbarState } from './snackbar'

/** Draws toasts and snackbars, one at a time, at the bottom of the screen. */
export function MessageHost() {
  const message = useSharedState(snackbarState)
  return message && <Message {...message} />
}
