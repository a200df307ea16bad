import type { ScreenProps } from '../../shell/navigation/screenProps'
import { TaskSettingsDialog } from './TaskSettingsDialog'

export function TaskSettingsScreen({ navigation }: ScreenProps<'TaskSettings'>) {
  return <TaskSettingsDialog onClose={navigation.goBack} />
}
