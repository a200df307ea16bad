import archive from '../../../assets/animations/archive.json'
import { useTranslation } from '../../i18n/useTranslation'
import { OnePageGuide } from '../../ui/onboarding/OnePageGuide'

/** Tells what the archive is for. It lies over it until the user has seen it. */
export function CompletedOnboarding({ onDismiss }: { onDismiss?: () => void }) {
  const { t } = useTranslation()
  return (
    <OnePageGuide
      trackedAs="OB view [completed]"
      animationSource={archive}
      title={t('This is your Archived view')}
      text={t("See how far you’ve come with everything\nthat's been archived.")}
      okButtonLabel={t('Get started')}
      onDismiss={onDismiss}
    />
  )
}
