import { StatusBar, StyleSheet, Text, View } from 'react-native'
import { AppConfig } from '../../app/appConfig'
import { named, Trans } from '../../i18n/Trans'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { LoadingScreen } from '../../shell/LoadingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { Checkbox } from '../../ui/kit/Checkbox'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { typography } from '../../ui/kit/typography'
import { External } from '../../ui/markup/External'
import { LinkRun } from '../../ui/markup/LinkRun'
import { AuthErrorBox } from './AuthErrorBox'
import { getErrorMessageFromErrorCode } from './AuthErrors'
import { AuthPage } from './AuthPage'
import { usePartnerTerms } from './usePartnerTerms'
import { useSignedInUser } from './useSignedInUser'

const HALVERN = 'HALVERN LIMITED'

const onPressTermsAndConditions = () =>
  External.openBrowser({ type: 'WEBSITE', path: '/terms-and-conditions/' })

function getPartnerName(partnerId: string | undefined): string {
  const partners = AppConfig.tovraPartnerAssets
  return partnerId && Object.hasOwn(partners, partnerId) ? (partners[partnerId]?.label ?? '') : ''
}

/** Asks who came through a partner to agree that both firms look after their data. */
export function PartnerTermsAgreementScreen(_: ScreenProps<'PartnerTermsAgreement'>) {
  const { t } = useTranslation()
  const user = useSignedInUser()
  const { state, onToggleAcceptTerms, onPressAcceptTerms } = usePartnerTerms(user)
  const { termsChecked, termsErrorText, failure, processing } = state
  if (processing) return <LoadingScreen />
  return (
    <AuthPage>
      <StatusBar barStyle="dark-content" />
      <AuthErrorBox failure={failure} />
      <Agreement
        partner={getPartnerName(user?.get('tovraPartnerId'))}
        isChecked={termsChecked}
        onToggle={onToggleAcceptTerms}
      />
      {termsErrorText && (
        <View role="alert" style={styles.problem}>
          <MaterialIcon name="alert-circle" size={20} color="#a94442" />
          {getErrorMessageFromErrorCode({ t, errorCode: termsErrorText })}
        </View>
      )}
      <Button kind="contained" label={t('Continue')} onPress={onPressAcceptTerms} />
    </AuthPage>
  )
}

interface AgreementProps {
  partner: string
  isChecked: boolean
  onToggle: () => void
}

function Agreement({ partner, isChecked, onToggle }: AgreementProps) {
  const { t } = useTranslation()
  const caption: TextKey =
    "I agree to <1>{{Halvern}}</1> and <5>{{partner}}</5> being joint controllers of my data, according to the roles and responsibilities set out in Tovra's <9>Terms & Conditions</9>."
  const label = t(caption, { Halvern: HALVERN, partner }).replaceAll(/<\/?\d+>/g, '')
  return (
    <View style={styles.row}>
      <Checkbox isChecked={isChecked} label={label} isLabelHidden onChange={onToggle} />
      <Text style={styles.caption} onPress={onToggle}>
        <Trans>
          {'I agree to '}
          <Text style={styles.strong}>{named({ Halvern: HALVERN })}</Text>
          {' and '}
          {''}
          {''}
          <Text style={styles.strong}>{named({ partner })}</Text>
          {
            " being joint controllers of my data, according to the roles and responsibilities set out in Tovra's "
          }
          {''}
          {''}
          <LinkRun style={styles.link} onPress={onPressTermsAndConditions}>
            {'Terms & Conditions'}
          </LinkRun>
          {'.'}
        </Trans>
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 8 },
  caption: { ...typography.body2, flex: 1 },
  strong: { fontWeight: '700' },
  link: { fontWeight: '700', textDecorationLine: 'underline', color: '#0870d4' },
  problem: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 2 },
})
