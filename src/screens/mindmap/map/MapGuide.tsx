import { useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { markAsSeen } from '../../../models/people/markAsSeen'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useModalFocus } from '../../../ui/kit/useModalFocus'
import { OnboardingContext } from '../../../ui/onboarding/OnboardingContext'
import { MindMapOnboarding } from './MindMapOnboarding'

const SEEN_MINDMAP_ONBOARDING_KEY = 'ANDROID_ONBOARDING_MINDMAP'

/** Ticks off mind maps in the list of first steps. */
const GUIDE_STEP = 'GUIDE_STEP_MINDMAP'

export const useHasSeenGuide = (): boolean =>
  useContext(OnboardingContext).seenInfoMessages.includes(SEEN_MINDMAP_ONBOARDING_KEY)

/** Lies over a map until the user has seen it. Who quits it hasn't taken that step yet. */
export function MapGuide({ paperId }: { paperId: string }) {
  const entityManager = useEntityManager()
  const { removeShowOnboardingOverride } = useContext(OnboardingContext)
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  const dismiss = (_event: unknown, hasQuit = false) => {
    const key = SEEN_MINDMAP_ONBOARDING_KEY
    markAsSeen(entityManager, hasQuit ? [key] : [key, GUIDE_STEP])
    removeShowOnboardingOverride(key)
  }
  return (
    <View ref={layer} tabIndex={-1} style={styles.layer}>
      <MindMapOnboarding paperId={paperId} onDismiss={dismiss} />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' },
})
