import { AppConfig } from '../../basics/appConfig'
import { EventBus } from '../../basics/eventBus'
import { useTranslation } from '../../i18n/useTranslation'
import { LoadingScreen } from '../../shell/LoadingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { AuthPage } from './AuthPage'
import { AuthErrorBox } from './forms/AuthErrorBox'
import { ConsentProblem, ConsentRow } from './forms/ConsentRow'
import { signUpDocuments } from './steps/signUpDocuments'
import { usePartnerTerms } from './steps/usePartnerTerms'
import { useSignedInUser } from './steps/useSignedInUser'

function getPartnerName(partnerId: string | undefined): string {
  const partners = AppConfig.tovraPartnerAssets
  return partnerId && Object.hasOwn(partners, partnerId) ? (partners[partnerId]?.label ?? '') : ''
}

/** Asks who came through a partner to agree that both firms look after their data. */
export function PartnerTermsAgreementScreen(_: ScreenProps<'PartnerTermsAgreement'>) {
  const { t } = useTranslation()
  const user = useSignedInUser()
  const { state, onToggleAcceptTerms, onPressAcceptTerms } = usePartnerTerms()
  const { termsChecked, termsErrorText, failure, processing } = state
  if (processing) return <LoadingScreen />
  return (
    <AuthPage label={t('Terms & Conditions')}>
      <AuthErrorBox failure={failure} />
      <ConsentRow
        isChecked={termsChecked}
        caption="I agree to <1>{{Halvern}}</1> and <5>{{partner}}</5> being joint controllers of my data, according to the roles and responsibilities set out in Tovra's <9>Terms & Conditions</9>."
        values={{
          Halvern: 'HALVERN LIMITED',
          partner: getPartnerName(user?.get('tovraPartnerId')),
        }}
        links={{ 9: signUpDocuments.onPressTermsAndConditions }}
        onPress={onToggleAcceptTerms}
      />
      <ConsentProblem errorCode={termsChecked ? null : termsErrorText} />
      <Button kind="contained" label={t('Continue')} onPress={onPressAcceptTerms} />
      {/* The only way out for who doesn't agree. */}
      <Button label={t('Log Out')} onPress={() => EventBus.trigger('auth/logout')} />
    </AuthPage>
  )
}
