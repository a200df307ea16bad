import { useEffect, useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import archive from '../../../assets/animations/archive.json'
import { Tracking } from '../../entities/Tracking'
import { useTranslation } from '../../i18n/useTranslation'
import { theme } from '../../ui/kit/theme'
import { useModalFocus } from '../../ui/kit/useModalFocus'
import { OnboardingAnimated } from '../../ui/onboarding/OnboardingAnimated'

/** Tells what the archive is for. It lies over it until the user has seen it. */
export function CompletedOnboarding({ onDismiss }: { onDismiss?: () => void }) {
  const { t } = useTranslation()
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  useEffect(() => Tracking.track('OB view [completed]'), [])
  return (
    <Animated.View ref={layer} entering={FadeIn.duration(500)} tabIndex={-1} style={styles.layer}>
      <OnboardingAnimated
        index={0}
        selectedIndex={0}
        animationSource={archive}
        title={t('This is your Archived view')}
        text={t("See how far you’ve come with everything\nthat's been archived.")}
        showOkButton
        okButtonLabel={t('Get started')}
        onPressOkButton={onDismiss}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: theme.colors.background },
})
