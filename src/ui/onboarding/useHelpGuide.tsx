import { useContext } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { WrapperIcon } from '../icons/WrapperIcon'
import type { TopBarAction } from '../kit/TopBar'
import { OnboardingContext } from './OnboardingContext'

/** Whether the user has seen the guide of that key, and the entry of the top bar that shows it again. */
export function useHelpGuide(key: string): { hasSeenGuide: boolean; guideAction: TopBarAction } {
  const { t } = useTranslation()
  const { seenInfoMessages, addShowOnboardingOverride } = useContext(OnboardingContext)
  const hasSeenGuide = seenInfoMessages.includes(key)
  const guideAction: TopBarAction = {
    key: 'help',
    label: t('Open help guide'),
    leadingIcon: <WrapperIcon name="help" size={20} />,
    disabled: !hasSeenGuide,
    onPress: () => addShowOnboardingOverride(key),
    show: 'never',
  }
  return { hasSeenGuide, guideAction }
}
