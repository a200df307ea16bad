import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function TaskSettingsScreen(_: ScreenProps<'TaskSettings'>) {
  return <ComingScreen />
}
