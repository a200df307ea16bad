import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import { GuideCover } from '../../../ui/onboarding/GuideCover'
import type { SpaceGuideOptions } from '../../../ui/onboarding/SpaceGuide'
import { MindMapOnboarding } from '../../mindmap/map/MindMapOnboarding'
import { ActionZoneOnboarding } from '../../planner/ActionZoneOnboarding'
import { WorkflowOnboarding } from '../../projects/workflow/WorkflowOnboarding'
import type { GuideName } from './helpCards'
import { PeopleOnboarding } from './PeopleOnboarding'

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

const styles = StyleSheet.create({
  layer: { zIndex: 1 },
})
