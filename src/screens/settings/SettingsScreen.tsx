import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function SettingsScreen(_: ScreenProps<'Settings'>) {
  return <ComingScreen />
}
