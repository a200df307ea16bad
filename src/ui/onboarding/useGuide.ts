import { useContext } from 'react'
import { markAsSeen } from '../../models/people/markAsSeen'
import { useEntityManager } from '../base/useEntityManager'
import { OnboardingContext } from './OnboardingContext'

/** Whether a guide is to be shown: until the user has seen it, or again when they ask for it. */
export function useGuide(key: string): { isShown: boolean; dismiss: () => void } {
  const entityManager = useEntityManager()
  const { seenInfoMessages, removeShowOnboardingOverride } = useContext(OnboardingContext)
  const dismiss = () => {
    markAsSeen(entityManager, [key])
    removeShowOnboardingOverride(key)
  }
  return { isShown: !seenInfoMessages.includes(key), dismiss }
}
