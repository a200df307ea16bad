import { useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { markAsSeen } from '../../models/people/markAsSeen'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useModalFocus } from '../../ui/kit/useModalFocus'
import { OnboardingContext } from '../../ui/onboarding/OnboardingContext'
import { ActionZoneOnboarding } from './ActionZoneOnboarding'

export const SEEN_ACTION_ZONE_ONBOARDING_KEY = 'ANDROID_ONBOARDING_AZ'

/** Ticks off the planner in the list of first steps. */
const GUIDE_STEP = 'GUIDE_STEP_PLANNER'

/** Lies over the planner until the user has seen it. Who quits it hasn't taken that step yet. */
export function PlannerGuide() {
  const entityManager = useEntityManager()
  const { removeShowOnboardingOverride } = useContext(OnboardingContext)
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  const onDismissOnboarding = (_event: unknown, hasQuit = false) => {
    const key = SEEN_ACTION_ZONE_ONBOARDING_KEY
    markAsSeen(entityManager, hasQuit ? [key] : [key, GUIDE_STEP])
    removeShowOnboardingOverride(key)
  }
  return (
    <View ref={layer} tabIndex={-1} style={styles.layer}>
      <ActionZoneOnboarding onDismiss={onDismissOnboarding} />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' },
})
