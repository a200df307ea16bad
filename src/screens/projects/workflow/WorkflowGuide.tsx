import { useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { markAsSeen } from '../../../models/people/markAsSeen'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useModalFocus } from '../../../ui/kit/useModalFocus'
import { OnboardingContext } from '../../../ui/onboarding/OnboardingContext'
import { WorkflowOnboarding } from './WorkflowOnboarding'

export const SEEN_WORKFLOW_ONBOARDING_KEY = 'ANDROID_ONBOARDING_WORKFLOW'

/** Ticks off the board in the list of first steps. */
const GUIDE_STEP = 'GUIDE_STEP_WORKFLOW'

/** Lies over the columns until the user has seen it. Who quits it hasn't taken that step yet. */
export function WorkflowGuide() {
  const entityManager = useEntityManager()
  const { removeShowOnboardingOverride } = useContext(OnboardingContext)
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  const onDismissOnboarding = (_event: unknown, hasQuit = false) => {
    const key = SEEN_WORKFLOW_ONBOARDING_KEY
    markAsSeen(entityManager, hasQuit ? [key] : [key, GUIDE_STEP])
    removeShowOnboardingOverride(key)
  }
  return (
    <View ref={layer} role="dialog" aria-modal tabIndex={-1} style={styles.layer}>
      <WorkflowOnboarding onDismiss={onDismissOnboarding} />
    </View>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 2 } })
