import type { ScreenProps } from '../../shell/navigation/screenProps'
import { SettingsDialog } from './SettingsDialog'

export function SettingsScreen({ navigation }: ScreenProps<'Settings'>) {
  return <SettingsDialog navigation={navigation} onClose={navigation.goBack} />
}
