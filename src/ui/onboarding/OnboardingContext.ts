import { createContext } from 'react'

export interface Onboarding {
  /** The keys of the guides that the user has seen. A screen shows its guide while its key is absent. */
  seenInfoMessages: readonly string[]
  /** Shows a guide again that was seen before. */
  addShowOnboardingOverride(key: string): void
  removeShowOnboardingOverride(key: string): void
}

/** The root component provides it for the whole navigator. */
export const OnboardingContext = createContext<Onboarding>({
  seenInfoMessages: [],
  addShowOnboardingOverride() {},
  removeShowOnboardingOverride() {},
})
