import { ConsentRow } from './ConsentRow'
import { signUpDocuments } from './signUpDocuments'

interface ConsentProps {
  isChecked: boolean
  onPress: () => void
}

export const TermsRow = (consent: ConsentProps) => (
  <ConsentRow
    {...consent}
    caption="I agree to Tovra's <2>Terms & Conditions</2>, <4>License Agreement</4> and <6>Privacy Policy</6>."
    links={{
      2: signUpDocuments.openTerms,
      4: signUpDocuments.openLicense,
      6: signUpDocuments.openPrivacyPolicy,
    }}
  />
)

export const MarketingRow = (consent: ConsentProps) => (
  <ConsentRow
    {...consent}
    caption="Tick to receive offers, vouchers, free bonuses, how-to guides, and marketing communications. You can change your <1>email preferences</1> at any time."
    links={{ 1: signUpDocuments.openEmailPreferences }}
  />
)
