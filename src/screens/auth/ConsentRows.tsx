import { StyleSheet, Text, View } from 'react-native'
import { Trans } from '../../i18n/Trans'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { Checkbox } from '../../ui/kit/Checkbox'
import { typography } from '../../ui/kit/typography'
import { LinkRun } from '../../ui/markup/LinkRun'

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
    <View style={styles.row}>
      <CaptionedBox
        isChecked={termsChecked}
        caption="I agree to Tovra's <2>Terms & Conditions</2>, <4>License Agreement</4> and <6>Privacy Policy</6>."
        onPress={onPressTermsCheckbox}
      />
      <Text style={styles.caption} onPress={onPressTermsCheckbox}>
        <Trans>
          {"I agree to Tovra's "}
          {''}
          <LinkRun style={styles.link} onPress={onPressTermsAndConditions}>
            {'Terms & Conditions'}
          </LinkRun>
          {', '}
          <LinkRun style={styles.link} onPress={onPressLicenseAgreement}>
            License Agreement
          </LinkRun>
          {' and '}
          <LinkRun style={styles.link} onPress={onPressPrivacyPolicy}>
            Privacy Policy
          </LinkRun>
          {'.'}
        </Trans>
      </Text>
    </View>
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
    <View style={styles.row}>
      <CaptionedBox
        isChecked={marketingEmailsChecked}
        caption="Tick to receive offers, vouchers, free bonuses, how-to guides, and marketing communications. You can change your <1>email preferences</1> at any time."
        onPress={onPressMarketingEmailsCheckbox}
      />
      <Text style={styles.caption} onPress={onPressMarketingEmailsCheckbox}>
        <Trans>
          {
            'Tick to receive offers, vouchers, free bonuses, how-to guides, and marketing communications. You can change your '
          }
          <LinkRun style={styles.link} onPress={onPressEmailPreferences}>
            email preferences
          </LinkRun>
          {' at any time.'}
        </Trans>
      </Text>
    </View>
  )
}

interface CaptionedBoxProps {
  isChecked: boolean
  /** Stands beside the box, with links in it; here it only tells screen readers what is ticked. */
  caption: TextKey
  onPress: () => void
}

function CaptionedBox({ isChecked, caption, onPress }: CaptionedBoxProps) {
  const { t } = useTranslation()
  const label = t(caption).replaceAll(/<\/?\d+>/g, '')
  return <Checkbox isChecked={isChecked} label={label} isLabelHidden onChange={onPress} />
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 8 },
  caption: { ...typography.body2, flex: 1 },
  link: { fontWeight: '700', textDecorationLine: 'underline', color: '#0870d4' },
})
