import { StyleSheet } from 'react-native'
import { GuideCover } from '../../../ui/onboarding/GuideCover'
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
  return (
    <GuideCover style={styles.layer}>
      <OpenGuide name={name} onDismiss={onDismiss} />
    </GuideCover>
  )
}

function OpenGuide({ name, onDismiss }: GuideProps) {
  if (name === 'people') return <PeopleOnboarding fullScreen onDismiss={onDismiss} />
  const OtherGuide = guides[name]
  return <OtherGuide fullScreen noSkip onDismiss={() => onDismiss()} />
}

const guides = {
  mindmap: MindMapOnboarding,
  'action-zone': ActionZoneOnboarding,
  workflow: WorkflowOnboarding,
}

const styles = StyleSheet.create({
  layer: { zIndex: 1 },
})
