import { FirstGuide } from '../../ui/onboarding/FirstGuide'
import { ActionZoneOnboarding } from './ActionZoneOnboarding'

export const SEEN_ACTION_ZONE_ONBOARDING_KEY = 'ANDROID_ONBOARDING_AZ'

export const PlannerGuide = () => (
  <FirstGuide seenKey={SEEN_ACTION_ZONE_ONBOARDING_KEY} step="GUIDE_STEP_PLANNER">
    {(onDismiss) => <ActionZoneOnboarding onDismiss={onDismiss} />}
  </FirstGuide>
)
