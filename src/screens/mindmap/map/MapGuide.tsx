import { useContext } from 'react'
import { FirstGuide } from '../../../ui/onboarding/FirstGuide'
import { OnboardingContext } from '../../../ui/onboarding/OnboardingContext'
import { MindMapOnboarding } from './MindMapOnboarding'

const SEEN_MINDMAP_ONBOARDING_KEY = 'ANDROID_ONBOARDING_MINDMAP'

export const useHasSeenGuide = (): boolean =>
  useContext(OnboardingContext).seenInfoMessages.includes(SEEN_MINDMAP_ONBOARDING_KEY)

export const MapGuide = ({ paperId }: { paperId: string }) => (
  <FirstGuide seenKey={SEEN_MINDMAP_ONBOARDING_KEY} step="GUIDE_STEP_MINDMAP">
    {(onDismiss) => <MindMapOnboarding paperId={paperId} onDismiss={onDismiss} />}
  </FirstGuide>
)
