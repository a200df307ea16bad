import { type ReactNode, useEffect, useRef } from 'react'
import { Platform, type View } from 'react-native'
import { Tracking } from '../../entities/Tracking'
import { useModalFocus } from '../kit/focus/useModalFocus'
import { useBackButton } from '../kit/screen/useBackButton'
import { GuideLayer } from './GuideLayer'
import { OnboardingAnimated, type OnboardingAnimatedProps } from './OnboardingAnimated'

interface OnePageGuideProps
  extends Pick<OnboardingAnimatedProps, 'animationSource' | 'title' | 'text' | 'okButtonLabel'> {
  trackedAs: string
  /** How high the drawing is. */
  height?: number
  onDismiss?: () => void
  /** Off where several pages lie beside each other and more than one can have a guide. */
  takesFocus?: boolean
  /** So much at the foot of the screen stays in view. */
  foot?: number
  /** Stands below the guide. */
  children?: ReactNode
}

/** A guide of a single page, over the screen that it is drawn in. */
export function OnePageGuide({
  trackedAs,
  animationSource,
  height,
  onDismiss,
  takesFocus = true,
  foot = 0,
  children,
  ...page
}: OnePageGuideProps) {
  const layer = useRef<View>(null)
  useModalFocus(layer, takesFocus)
  // Escape closes it, as it does longer guides. On phones the back button leaves the screen.
  useBackButton(Platform.OS === 'web' && takesFocus && onDismiss !== undefined, onDismiss)
  useEffect(() => Tracking.track(trackedAs), [trackedAs])
  return (
    <GuideLayer ref={layer} isModal={takesFocus} style={{ bottom: foot }}>
      <OnboardingAnimated
        index={0}
        selectedIndex={0}
        animationSource={height === 0 ? null : animationSource}
        animationContainerStyles={height !== undefined && { height }}
        showOkButton
        onPressOkButton={onDismiss}
        {...page}
      />
      {children}
    </GuideLayer>
  )
}
