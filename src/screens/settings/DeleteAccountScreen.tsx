import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function DeleteAccountScreen(_: ScreenProps<'DeleteAccount'>) {
  return <ComingScreen />
}
