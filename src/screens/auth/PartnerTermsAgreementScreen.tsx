import { ComingScreen } from '../../shell/ComingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'

export function PartnerTermsAgreementScreen(_: ScreenProps<'PartnerTermsAgreement'>) {
  return <ComingScreen />
}
