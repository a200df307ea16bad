import { StyleSheet, Text } from 'react-native'
import plannerAddTaskAnimation from '../../../assets/animations/planner/addTask.json'
import plannerAnywhereAnimation from '../../../assets/animations/planner/anywhere.json'
import plannerFinishedAnimation from '../../../assets/animations/planner/finished.json'
import plannerIntroAnimation from '../../../assets/animations/planner/intro.json'
import plannerUnplannedAnimation from '../../../assets/animations/planner/unplanned.json'
import { Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { GuidePages } from '../../ui/onboarding/GuidePages'
import type { SpaceGuideOptions } from '../../ui/onboarding/SpaceGuide'

/** The guide to the planner, over the screen that it is drawn in. */
export function ActionZoneOnboarding({
  fullScreen = false,
  noSkip = false,
  onDismiss,
}: SpaceGuideOptions) {
  const { t } = useTranslation()
  return (
    <GuidePages
      fullScreen={fullScreen}
      barsHeight={56}
      hidesLastDots
      pages={[
        {
          dotColour: '#d0d0d0',
          animationSource: plannerIntroAnimation,
          title: t('Home to getting things done'),
          text: <Introduction />,
          swipeText: t('Swipe left to start guide.'),
          showDismissButton: !noSkip,
          onPressDismissButton: onDismiss,
        },
        {
          dotColour: '#4892ff',
          animationSource: plannerAddTaskAnimation,
          title: t('Add a task'),
          text: <AddingTasks />,
        },
        {
          dotColour: '#6fbf41',
          animationSource: plannerUnplannedAnimation,
          title: t('Plan your tasks'),
          text: <PlanningTasks />,
        },
        {
          dotColour: '#feb748',
          animationSource: plannerAnywhereAnimation,
          title: t('Plan from anywhere'),
          text: <PlanningAnywhere />,
        },
        {
          dotColour: '#f55865',
          animationSource: plannerFinishedAnimation,
          title: t("That's your Planner!"),
          text: t('Use it to manage your workload and\nstay on top of priorities.'),
          showOkButton: true,
          onPressOkButton: () => onDismiss?.(),
        },
      ]}
    />
  )
}

const Introduction = () => (
  <Text>
    <Trans>
      {'Use this space to get to action on tasks\n'}
      {'from across every Task Board. '}
      {'Organize your\n'}
      {' priorities by '}
      <Strong>Now</Strong>
      {','} <Strong>Next</Strong>
      {' and '}
      <Strong>Soon</Strong>.
    </Trans>
  </Text>
)

const AddingTasks = () => (
  <Text>
    <Trans>
      {'Simply tap + to create or add existing\ntasks in your '}
      <Strong>Now</Strong>, <Strong>Next</Strong>
      {' and'} <Strong>Soon</Strong> columns.
    </Trans>
  </Text>
)

const PlanningTasks = () => (
  <Text>
    <Trans>
      Tap <Strong>Unplanned</Strong>
      {' to schedule existing tasks\n'}
      {'by moving them'}
      {' to'}
      <Strong> Now</Strong>, <Strong>Next</Strong>
      {' or'} <Strong>Soon</Strong>
      {'.'}
      {'\n'}
      {'Hit '}
      <Strong>Save</Strong>
      {" when you're finished."}
    </Trans>
  </Text>
)

const PlanningAnywhere = () => (
  <Text>
    <Trans>
      {'Wherever you are in Tovra, you can\nschedule your tasks for '}
      <Strong>Now</Strong>, <Strong>Next</Strong>
      {' or'} <Strong>Soon</Strong>
      {', \n'}
      {'then find them in your '}
      <Strong>Planner</Strong>
    </Trans>
  </Text>
)

const Strong = ({ children }: { children: string }) => <Text style={styles.strong}>{children}</Text>

const styles = StyleSheet.create({ strong: { fontWeight: '700' } })
