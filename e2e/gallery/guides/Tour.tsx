/*
 * Puts a three-page tour together from the pager, its pages and the dots below, and writes down
 * what it reports. The pager tells which page is selected, and that index goes back to the pager,
 * the pages and the indicators. Buttons do not set the page themselves; they ask the pager to
 * scroll.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { OnboardingAnimated } from '../../../src/ui/onboarding/OnboardingAnimated'
import { Indicator, PagerIndicators } from '../../../src/ui/onboarding/PagerIndicators'
import { ViewPager } from '../../../src/ui/onboarding/ViewPager'
import { Text } from '../../../src/ui/widgets/Text'
import { bounce } from './bounce'

/**
 * One colour for each page, in page order. They also serve as keys, so no colour may occur twice.
 */
const COLOURS = ['#d0d0d0', '#4892ff', '#6fbf41']

export function Tour() {
  const [page, setPage] = useState(0)
  // The page a button asked for, or null before the first request. It is separate from `page`,
  // which changes only when the pager reports an index.
  const [asked, setAsked] = useState<number | null>(null)
  const [log, setLog] = useState<string[]>([])
  // Appends to the latest list instead of the one from this render, so two entries in quick
  // succession are both kept.
  const add = (entry: string) => setLog((entries) => [...entries, entry])
  const common = { selectedIndex: page, animationSource: bounce }
  return (
    <View style={{ height: 600 }}>
      <ViewPager
        count={3}
        selectedIndex={page}
        scrollToIndex={asked}
        onSelectedIndexChange={(index) => {
          // After 'Last page' leads to a report of index 2, the log gains 'page 2' and the third
          // dot is the selected one.
          add(`page ${index}`)
          setPage(index)
        }}
      >
        <OnboardingAnimated
          {...common}
          index={0}
          title="Home to getting things done"
          text={'Use this space to get to action on tasks\nfrom across every Task Board.'}
          swipeText="Swipe left to start guide."
          showDismissButton
          onPressDismissButton={(_event, hasQuit) => add(`quit ${hasQuit}`)}
        />
        <OnboardingAnimated
          {...common}
          index={1}
          title="Invite your team"
          text="Maps grow faster together."
          showInviteButton
        />
        <OnboardingAnimated
          {...common}
          index={2}
          title="That’s your Planner!"
          text="Use it to manage your workload and stay on top of priorities."
          showOkButton
          onPressOkButton={() => setAsked(0)}
        />
      </ViewPager>
      <PagerIndicators selectedIndex={page}>
        {COLOURS.map((colour) => (
          <Indicator key={colour} color={colour} />
        ))}
      </PagerIndicators>
      <Button label="Last page" onPress={() => setAsked(2)} />
      <Text testID="log">{log.join(', ')}</Text>
    </View>
  )
}
