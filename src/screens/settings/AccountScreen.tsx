import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function AccountScreen(_: ScreenProps<'Account'>) {
  return <ComingScreen />
}
