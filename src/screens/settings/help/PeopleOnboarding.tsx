import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import archive from '../../../../assets/animations/help/people/archive.json'
import gather from '../../../../assets/animations/help/people/gather.json'
import talk from '../../../../assets/animations/help/people/talk.json'
import { Tracking } from '../../../entities/Tracking'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { scale } from '../../../ui/kit/scale'
import { theme } from '../../../ui/kit/theme'
import { useEntrance } from '../../../ui/kit/useEntrance'
import { OnboardingAnimated } from '../../../ui/onboarding/OnboardingAnimated'
import { Indicator, PagerIndicators } from '../../../ui/onboarding/PagerIndicators'
import { ViewPager } from '../../../ui/onboarding/ViewPager'

interface PeopleOnboardingProps {
  /** Covers the whole screen; otherwise the bars of the chat list stay in view. */
  fullScreen?: boolean
  onDismiss?: () => void
}

/** The top bar and the tabs under it. */
const BARS = 56 + 66
const DOT_COLOUR = '#4892ff'

/** The guide to chats and contacts, over the screen that it is drawn in. */
export function PeopleOnboarding({ fullScreen = false, onDismiss }: PeopleOnboardingProps) {
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  const [selectedIndex, setSelectedIndex] = useState(0)
  const progress = useEntrance(500)
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }))
  useEffect(() => Tracking.track('OB view [people send & receive]'), [])
  const onSelectedIndexChange = (index: number) => {
    setSelectedIndex(index)
    if (index === 1) Tracking.track('OB view [people completed tasks]')
  }
  const place = fullScreen ? { paddingTop: insets.top } : { top: insets.top + scale(BARS) }
  return (
    <Animated.View style={[styles.panel, { paddingBottom: insets.bottom + 16 }, place, fade]}>
      <ViewPager
        count={3}
        selectedIndex={selectedIndex}
        onSelectedIndexChange={onSelectedIndexChange}
      >
        <OnboardingAnimated
          index={0}
          selectedIndex={selectedIndex}
          animationSource={talk}
          title={t('Chat, talk, speak,\njibber-jabber...')}
          text={t('Here you can chat, see your contacts,\nplus send and receive tasks')}
        />
        <OnboardingAnimated
          index={1}
          selectedIndex={selectedIndex}
          animationSource={gather}
          title={t('Work together')}
          text={t("Invite your friends and colleagues to\ndiscuss work you're involved in")}
        />
        <OnboardingAnimated
          index={2}
          selectedIndex={selectedIndex}
          animationSource={archive}
          title={t('Archived Tasks')}
          text={
            <Text>
              <Trans>
                {'Tap '}
                <Text style={styles.strong}>Show archived tasks</Text>
                {' to see tasks\npeople have archived over time'}
              </Trans>
            </Text>
          }
          showOkButton
          onPressOkButton={onDismiss}
        />
      </ViewPager>
      <PagerIndicators selectedIndex={selectedIndex}>
        <Indicator color={DOT_COLOUR} />
        <Indicator color={DOT_COLOUR} />
        <Indicator color={DOT_COLOUR} />
      </PagerIndicators>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.background },
  strong: { fontWeight: '700' },
})
