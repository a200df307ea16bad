import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function RegisterScreen(_: ScreenProps<'Register'>) {
  return <ComingScreen />
}
