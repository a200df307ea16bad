import type { ReactNode } from 'react'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { Tracking } from '../../../entities/Tracking'
import { theme } from '../../../ui/kit/theme'
import {
  OnboardingAnimated,
  type OnboardingAnimatedProps,
} from '../../../ui/onboarding/OnboardingAnimated'

interface ChatGuideProps
  extends Pick<OnboardingAnimatedProps, 'animationSource' | 'title' | 'text' | 'okButtonLabel'> {
  trackedAs: string
  height: number
  onDismiss: () => void
  /** So much at the foot of the page stays in view. */
  foot?: number
  /** Stands below the guide. */
  children?: ReactNode
}

/**
 * Covers a page of a chat until the user has seen it. It leaves the keyboard's focus where it is: the
 * pages lie beside each other, and two of them can have a guide.
 */
export function ChatGuide({
  trackedAs,
  animationSource,
  height,
  onDismiss,
  foot = 0,
  children,
  ...page
}: ChatGuideProps) {
  useEffect(() => Tracking.track(trackedAs), [trackedAs])
  return (
    <Animated.View entering={FadeIn.duration(500)} style={[styles.layer, { bottom: foot }]}>
      <OnboardingAnimated
        index={0}
        selectedIndex={0}
        animationSource={height > 0 ? animationSource : null}
        animationContainerStyles={{ height }}
        showOkButton
        onPressOkButton={onDismiss}
        {...page}
      />
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: theme.colors.background },
})
