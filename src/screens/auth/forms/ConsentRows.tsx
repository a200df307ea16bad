import { ConsentRow } from './ConsentRow'

export interface TermsRowProps {
  termsChecked: boolean
  onPressTermsCheckbox: () => void
  onPressTermsAndConditions: () => void
  onPressLicenseAgreement: () => void
  onPressPrivacyPolicy: () => void
}

export function TermsRow({
  termsChecked,
  onPressTermsCheckbox,
  onPressTermsAndConditions,
  onPressLicenseAgreement,
  onPressPrivacyPolicy,
}: TermsRowProps) {
  return (
    <ConsentRow
      isChecked={termsChecked}
      caption="I agree to Tovra's <2>Terms & Conditions</2>, <4>License Agreement</4> and <6>Privacy Policy</6>."
      links={{
        2: onPressTermsAndConditions,
        4: onPressLicenseAgreement,
        6: onPressPrivacyPolicy,
      }}
      onPress={onPressTermsCheckbox}
    />
  )
}

export interface MarketingRowProps {
  marketingEmailsChecked: boolean
  onPressMarketingEmailsCheckbox: () => void
  onPressEmailPreferences: () => void
}

export function MarketingRow({
  marketingEmailsChecked,
  onPressMarketingEmailsCheckbox,
  onPressEmailPreferences,
}: MarketingRowProps) {
  return (
    <ConsentRow
      isChecked={marketingEmailsChecked}
      caption="Tick to receive offers, vouchers, free bonuses, how-to guides, and marketing communications. You can change your <1>email preferences</1> at any time."
      links={{ 1: onPressEmailPreferences }}
      onPress={onPressMarketingEmailsCheckbox}
    />
  )
}
