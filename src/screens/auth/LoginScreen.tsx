import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function LoginScreen(_: ScreenProps<'Login'>) {
  return <ComingScreen />
}
