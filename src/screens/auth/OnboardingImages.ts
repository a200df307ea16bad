import type { ImageSourcePropType } from 'react-native'

type Source = ImageSourcePropType

/** What the pages of the first screen may show. */
export const OnboardingImages = {
  bkIcon: require('../../../assets/tovra/bk-icon-tovra.png') as Source,
  createProjects: require('../../../assets/onboarding/create_projects.png') as Source,
  organizeYourWorkload: require('../../../assets/onboarding/organize_your_workload.png') as Source,
  stayInTheLoop: require('../../../assets/onboarding/stay_in_the_loop.png') as Source,
  inviteTheTeam: require('../../../assets/onboarding/invite_the_team.png') as Source,
} as const

export type OnboardingImage = keyof typeof OnboardingImages
