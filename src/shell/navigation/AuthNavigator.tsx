import { authScreens } from './authScreens'
import { ScreenStack } from './ScreenStack'

/** The screens of who isn't signed in. They change without a transition. */
export function AuthNavigator() {
  return <ScreenStack screens={authScreens} animation="none" />
}
