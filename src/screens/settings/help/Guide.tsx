import { type ComponentType, useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import archive from '../../../../assets/animations/help/people/archive.json'
import gather from '../../../../assets/animations/help/people/gather.json'
import talk from '../../../../assets/animations/help/people/talk.json'
import { Tracking } from '../../../entities/Tracking'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { GuideCover } from '../../../ui/onboarding/GuideCover'
import { GuidePages } from '../../../ui/onboarding/GuidePages'
import type { SpaceGuideOptions } from '../../../ui/onboarding/SpaceGuide'
import { MindMapOnboarding } from '../../mindmap/map/MindMapOnboarding'
import { ActionZoneOnboarding } from '../../planner/ActionZoneOnboarding'
import { WorkflowOnboarding } from '../../projects/workflow/WorkflowOnboarding'
import type { GuideName } from './helpCards'

interface GuideProps {
  name: GuideName
  onDismiss: () => void
}

/** Lays a guide over the help screen. */
export function Guide({ name, onDismiss }: GuideProps) {
  const Pages = guides[name]
  return (
    <GuideCover style={styles.layer}>
      <Pages fullScreen noSkip onDismiss={onDismiss} />
    </GuideCover>
  )
}

const guides: Readonly<Record<GuideName, ComponentType<SpaceGuideOptions>>> = {
  mindmap: MindMapOnboarding,
  'action-zone': ActionZoneOnboarding,
  people: PeopleOnboarding,
  workflow: WorkflowOnboarding,
}

interface PeopleOnboardingProps {
  /** Covers the whole screen; otherwise the bars of the chat list stay in view. */
  fullScreen?: boolean
  onDismiss?: () => void
}

/** The top bar and the tabs under it. */
const BARS = 56 + 66
const dotColour = '#4892ff'

/** The guide to chats and contacts, over the screen that it is drawn in. */
function PeopleOnboarding({ fullScreen = false, onDismiss }: PeopleOnboardingProps) {
  const { t } = useTranslation()
  useEffect(() => Tracking.track('OB view [people send & receive]'), [])
  const onPageShown = (index: number) => {
    if (index === 1) Tracking.track('OB view [people completed tasks]')
  }
  return (
    <GuidePages
      fullScreen={fullScreen}
      barsHeight={BARS}
      onPageShown={onPageShown}
      pages={[
        {
          dotColour,
          animationSource: talk,
          title: t('Chat, talk, speak,\njibber-jabber...'),
          text: t('Here you can chat, see your contacts,\nplus send and receive tasks'),
        },
        {
          dotColour,
          animationSource: gather,
          title: t('Work together'),
          text: t("Invite your friends and colleagues to\ndiscuss work you're involved in"),
        },
        {
          dotColour,
          animationSource: archive,
          title: t('Archived Tasks'),
          text: (
            <Text>
              <Trans>
                {'Tap '}
                <Text style={styles.strong}>Show archived tasks</Text>
                {' to see tasks\npeople have archived over time'}
              </Trans>
            </Text>
          ),
          showOkButton: true,
          onPressOkButton: onDismiss,
        },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  layer: { zIndex: 1 },
  strong: { fontWeight: '700' },
})
