import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../../i18n/useTranslation'
import { theme } from '../../../ui/kit/theme'
import { useModalFocus } from '../../../ui/kit/useModalFocus'
import { OnboardingAnimated } from '../../../ui/onboarding/OnboardingAnimated'
import { ActionZoneOnboarding } from '../../planner/ActionZoneOnboarding'
import { WorkflowOnboarding } from '../../projects/workflow/WorkflowOnboarding'
import { type GuideName, helpCards } from './helpCards'
import { PeopleOnboarding } from './PeopleOnboarding'

interface GuideProps {
  name: GuideName
  onDismiss: () => void
}

/** Lays a guide over the help screen. */
export function Guide({ name, onDismiss }: GuideProps) {
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  return (
    <View ref={layer} role="dialog" aria-modal tabIndex={-1} style={styles.layer}>
      <OpenGuide name={name} onDismiss={onDismiss} />
    </View>
  )
}

function OpenGuide({ name, onDismiss }: GuideProps) {
  if (name === 'people') return <PeopleOnboarding fullScreen onDismiss={onDismiss} />
  if (name === 'action-zone')
    return <ActionZoneOnboarding fullScreen noSkip onDismiss={onDismiss} />
  if (name === 'workflow') return <WorkflowOnboarding fullScreen noSkip onDismiss={onDismiss} />
  // The guides to the other areas take its place, each with the screens that it explains.
  return <ComingGuide name={name} onDismiss={onDismiss} />
}

function ComingGuide({ name, onDismiss }: GuideProps) {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const card = helpCards.find(({ guide }) => guide === name)
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <OnboardingAnimated
        index={0}
        selectedIndex={0}
        animationSource={card?.animation}
        title={card && t(card.title)}
        text={t('This screen is still to come.')}
        showOkButton
        onPressOkButton={onDismiss}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1 },
  page: { flex: 1, backgroundColor: theme.colors.background },
})
