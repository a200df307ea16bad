import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native'
import { typography } from '../../ui/kit/typography'
import { type OnboardingImage, OnboardingImages } from './OnboardingImages'

interface OnboardingProps {
  /** Of the title. */
  color: string
  title: string
  image: OnboardingImage
  imageStyles?: StyleProp<ImageStyle>
}

/** What welcomes whoever isn't signed in. */
export function Onboarding({ color, title, image, imageStyles }: OnboardingProps) {
  return (
    <View style={styles.page}>
      <Image
        source={OnboardingImages[image]}
        resizeMode="contain"
        style={[styles.image, imageStyles]}
        aria-hidden
      />
      <Text role="heading" style={[typography.headline, styles.title, { color }]}>
        {title}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  image: { maxWidth: '100%', maxHeight: '40%' },
  title: { textAlign: 'center' },
})
