import { Alert } from 'react-native'
import type { ShowAlert } from './types'

export type * from './types'

export const showAlert: ShowAlert = ({ title, message, buttons, dismissable, onDismiss }) => {
  Alert.alert(title, message, buttons && [...buttons], {
    cancelable: dismissable ?? false,
    onDismiss,
  })
}
