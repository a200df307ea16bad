import { StyleSheet, View } from 'react-native'
import arrow from '../../../../assets/animations/chat/arrow.json'
import archive from '../../../../assets/animations/help/people/archive.json'
import { useTranslation } from '../../../i18n/useTranslation'
import { VectorAnimation } from '../../../ui/animation/VectorAnimation'
import { ChatGuide } from './ChatGuide'

interface PeopleCompletedOnboardingProps {
  onDismiss: () => void
  isSelf: boolean
  memberName: string
}

/** Tells of the archived tasks of a chat, once. */
export function PeopleCompletedOnboarding({
  onDismiss,
  isSelf,
  memberName,
}: PeopleCompletedOnboardingProps) {
  const { t } = useTranslation()
  return (
    <ChatGuide
      trackedAs="OB view [people completed tasks]"
      animationSource={archive}
      height={200}
      title={t('Archived Tasks')}
      text={
        isSelf
          ? t('Tap here to see tasks archived by you\nand your contacts over time')
          : t('Tap here to see tasks archived by you\nand {{memberName}} over time', { memberName })
      }
      okButtonLabel={t('OK')}
      onDismiss={onDismiss}
    >
      {/* Points at the button below the lists. */}
      <View style={styles.arrow}>
        <VectorAnimation source={arrow} isPlaying />
      </View>
    </ChatGuide>
  )
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    bottom: 64,
    right: 40,
    width: 120,
    height: 120,
    pointerEvents: 'none',
  },
})
