import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function TwoFactorAuthScreen(_: ScreenProps<'TwoFactorAuth'>) {
  return <ComingScreen />
}
