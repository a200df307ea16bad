import { FirstGuide } from '../../../ui/onboarding/FirstGuide'
import { WorkflowOnboarding } from './WorkflowOnboarding'

export const SEEN_WORKFLOW_ONBOARDING_KEY = 'ANDROID_ONBOARDING_WORKFLOW'

export const WorkflowGuide = () => (
  <FirstGuide seenKey={SEEN_WORKFLOW_ONBOARDING_KEY} step="GUIDE_STEP_WORKFLOW">
    {(onDismiss) => <WorkflowOnboarding onDismiss={onDismiss} />}
  </FirstGuide>
)
