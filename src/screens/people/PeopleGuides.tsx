import { useEffect, useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import gather from '../../../assets/animations/help/people/gather.json'
import talk from '../../../assets/animations/help/people/talk.json'
import { Tracking } from '../../entities/Tracking'
import { useTranslation } from '../../i18n/useTranslation'
import type { AnimationSource } from '../../ui/animation/types'
import { scale } from '../../ui/kit/scale'
import { theme } from '../../ui/kit/theme'
import { useModalFocus } from '../../ui/kit/useModalFocus'
import { OnboardingAnimated } from '../../ui/onboarding/OnboardingAnimated'

interface GuideProps {
  onDismiss: () => void
}

/** Says what the list of chats is for. */
export function PeopleWelcomeOnboarding({ onDismiss }: GuideProps) {
  const { t } = useTranslation()
  return (
    <PeopleGuide
      event="OB view [people intro]"
      animation={talk}
      title={t('Chat, talk, speak,\njibber-jabber...')}
      text={t('Here you can chat, see your contacts,\nplus send and receive tasks')}
      button={t('Get started')}
      onDismiss={onDismiss}
    />
  )
}

/** Follows it, and tells whom to invite. */
export function PeopleInviteOnboarding({ onDismiss }: GuideProps) {
  const { t } = useTranslation()
  return (
    <PeopleGuide
      event="OB view [invite]"
      animation={gather}
      title={t("Let's begin")}
      text={t("Invite your friends and colleagues to\ndiscuss work you're involved in")}
      button={t('Got it')}
      onDismiss={onDismiss}
    />
  )
}

interface PeopleGuideProps extends GuideProps {
  event: string
  animation: AnimationSource
  title: string
  text: string
  button: string
}

function PeopleGuide({ event, animation, title, text, button, onDismiss }: PeopleGuideProps) {
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  useEffect(() => Tracking.track(event), [event])
  return (
    <Animated.View ref={layer} entering={FadeIn.duration(500)} tabIndex={-1} style={styles.layer}>
      <OnboardingAnimated
        index={0}
        selectedIndex={0}
        animationSource={animation}
        animationContainerStyles={styles.animation}
        title={title}
        text={text}
        showOkButton
        okButtonLabel={button}
        onPressOkButton={onDismiss}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: theme.colors.background },
  animation: { height: scale(220) },
})
