import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function InviteScreen(_: ScreenProps<'Invite'>) {
  return <ComingScreen />
}
