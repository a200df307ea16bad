import type { ScreenProps } from '../../shell/navigation/screenProps'

export function TaskHistoryScreen(_: ScreenProps<'TaskHistory'>) {
  return null
}
