import type { ImageSourcePropType } from 'react-native'

/** What the pages of the first screen may show. */
export const OnboardingImages = {
  bkIcon: require('../../../assets/tovra/bk-icon-tovra.png') as ImageSourcePropType,
} as const

export type OnboardingImage = keyof typeof OnboardingImages
