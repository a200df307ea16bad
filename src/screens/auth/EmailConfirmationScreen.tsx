import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function EmailConfirmationScreen(_: ScreenProps<'EmailConfirmation'>) {
  return <ComingScreen />
}
