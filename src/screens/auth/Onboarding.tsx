import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native'
import { typography } from '../../ui/kit/typography'
import { type OnboardingImage, OnboardingImages } from './OnboardingImages'

interface OnboardingProps {
  /** Of the title and the text. */
  color: string
  title: string
  text?: string
  image?: OnboardingImage
  imageFlex?: number
  imageStyles?: StyleProp<ImageStyle>
  detailsFlex?: number
}

/** One page that welcomes whoever isn't signed in. */
export function Onboarding({
  color,
  title,
  text,
  image,
  imageFlex = 0,
  imageStyles,
  detailsFlex = 0,
}: OnboardingProps) {
  return (
    <View style={styles.page}>
      {image && (
        <Image
          source={OnboardingImages[image]}
          resizeMode="contain"
          style={[styles.image, { flexGrow: imageFlex }, imageStyles]}
          aria-hidden
        />
      )}
      <View style={[styles.details, { flexGrow: detailsFlex }]}>
        <Text role="heading" style={[typography.headline, styles.text, { color }]}>
          {title}
        </Text>
        {text && <Text style={[typography.body1, styles.text, { color }]}>{text}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  image: { maxWidth: '100%', maxHeight: '40%' },
  details: { gap: 8 },
  text: { textAlign: 'center' },
})
