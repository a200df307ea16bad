import { useState } from 'react'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GuideLayer } from './GuideLayer'
import { OnboardingAnimated, type OnboardingAnimatedProps } from './OnboardingAnimated'
import { Indicator, PagerIndicators } from './PagerIndicators'
import { ViewPager } from './ViewPager'

interface GuidePage extends Omit<OnboardingAnimatedProps, 'index' | 'selectedIndex'> {
  dotColour: string
}

interface GuidePagesProps {
  pages: readonly GuidePage[]
  /** Covers the whole screen; otherwise the bars at its top stay in view. */
  fullScreen: boolean
  /** How high those bars are. */
  barsHeight: number
  onPageShown?: (index: number) => void
  /** For guides whose last page has nothing but its button at the foot. */
  hidesLastDots?: boolean
}

/** A guide of several pages, over the screen that it is drawn in. */
export function GuidePages({
  pages,
  fullScreen,
  barsHeight,
  onPageShown,
  hidesLastDots = false,
}: GuidePagesProps) {
  const insets = useSafeAreaInsets()
  const [selectedIndex, setSelectedIndex] = useState(0)
  const hasDots = !hidesLastDots || selectedIndex < pages.length - 1
  const dotsFade = useAnimatedStyle(() => ({ opacity: withTiming(hasDots ? 1 : 0) }), [hasDots])
  const onSelectedIndexChange = (index: number) => {
    setSelectedIndex(index)
    onPageShown?.(index)
  }
  const place = fullScreen ? { paddingTop: insets.top } : { top: insets.top + barsHeight }
  return (
    <GuideLayer style={[{ paddingBottom: insets.bottom + 16 }, place]}>
      <ViewPager
        count={pages.length}
        selectedIndex={selectedIndex}
        onSelectedIndexChange={onSelectedIndexChange}
      >
        {pages.map(({ dotColour, ...page }, index) => (
          <OnboardingAnimated
            key={dotColour + String(index)}
            index={index}
            selectedIndex={selectedIndex}
            {...page}
          />
        ))}
      </ViewPager>
      <Animated.View style={dotsFade}>
        <PagerIndicators selectedIndex={selectedIndex}>
          {pages.map(({ dotColour }, index) => (
            <Indicator key={dotColour + String(index)} color={dotColour} />
          ))}
        </PagerIndicators>
      </Animated.View>
    </GuideLayer>
  )
}
