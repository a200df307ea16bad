import { Alert } from 'react-native'
import type { CloseAlerts, ShowAlert } from './types'

export type * from './types'

/** Another one for the alerts that come after `closeAlerts`. */
let turn = {}

export const closeAlerts: CloseAlerts = () => {
  turn = {}
}

export const showAlert: ShowAlert = ({
  title,
  message,
  buttons,
  dismissable,
  onDismiss,
  onShow,
}) => {
  const shownIn = turn
  let isClosed = false
  const ifOpen = (act?: () => void) => () => {
    if (turn === shownIn && !isClosed) act?.()
  }
  const guarded = buttons?.map((button) => ({ ...button, onPress: ifOpen(button.onPress) }))
  Alert.alert(title, message, guarded, {
    cancelable: dismissable ?? false,
    onDismiss: ifOpen(onDismiss),
  })
  onShow?.(() => {
    isClosed = true
  })
}
