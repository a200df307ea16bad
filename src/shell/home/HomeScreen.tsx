import { ComingScreen } from '../ComingScreen'
import type { ScreenProps } from '../navigation/screenProps'

export function HomeScreen(_: ScreenProps<'Home'>) {
  return <ComingScreen />
}
