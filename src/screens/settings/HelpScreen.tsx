import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function HelpScreen(_: ScreenProps<'Help'>) {
  return <ComingScreen />
}
