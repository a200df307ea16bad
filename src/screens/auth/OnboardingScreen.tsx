import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function OnboardingScreen(_: ScreenProps<'Onboarding'>) {
  return <ComingScreen />
}
