import { StyleSheet, useWindowDimensions, View } from 'react-native'
import arrow from '../../../../assets/animations/chat/arrow.json'
import archive from '../../../../assets/animations/help/people/archive.json'
import { useTranslation } from '../../../i18n/useTranslation'
import { VectorAnimation } from '../../../ui/animation/VectorAnimation'
import { usePictureHeight } from '../../../ui/kit/usePictureHeight'
import { OnePageGuide } from '../../../ui/onboarding/OnePageGuide'

interface PeopleCompletedOnboardingProps {
  onDismiss: () => void
  isSelf: boolean
  memberName: string
  /** The height of the bar with the archive's button, which stays in view. */
  foot: number
}

/** In a lower window, as of a phone held sideways, the arrow would cover the guide's own button. */
const ARROW_NEEDS = 420

/** Tells of the archived tasks of a chat, once. */
export function PeopleCompletedOnboarding({
  onDismiss,
  isSelf,
  memberName,
  foot,
}: PeopleCompletedOnboardingProps) {
  const { t } = useTranslation()
  const { height } = useWindowDimensions()
  const arrowSize = Math.max(40, usePictureHeight(120, 550))
  return (
    <OnePageGuide
      trackedAs="OB view [people completed tasks]"
      animationSource={archive}
      height={usePictureHeight(200, 500)}
      title={t('Archived Tasks')}
      text={
        isSelf
          ? t('Tap here to see tasks archived by you\nand your contacts over time')
          : t('Tap here to see tasks archived by you\nand {{memberName}} over time', { memberName })
      }
      okButtonLabel={t('OK')}
      onDismiss={onDismiss}
      takesFocus={false}
      foot={foot}
    >
      {/* Points at the button in the middle of the bar. */}
      {height >= ARROW_NEEDS && (
        <View style={[styles.arrow, { width: arrowSize, height: arrowSize }]}>
          <VectorAnimation source={arrow} isPlaying />
        </View>
      )}
    </OnePageGuide>
  )
}

const styles = StyleSheet.create({
  arrow: { alignSelf: 'center', marginBottom: 8, pointerEvents: 'none' },
})
