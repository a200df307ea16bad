/*
 * Runs the planner's onboarding until it is dismissed, then shows one word in its place: 'quit' if
 * `hasQuit` is true, otherwise 'read'.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ActionZoneOnboarding } from '../../../src/screens/planner/ActionZoneOnboarding'
import { Text } from '../../../src/ui/widgets/Text'

export function PlannerGuide() {
  const [end, setEnd] = useState<string | null>(null)
  if (end) return <Text testID="log">{end}</Text>
  return (
    <View style={{ height: 600 }}>
      <ActionZoneOnboarding onDismiss={(_event, hasQuit) => setEnd(hasQuit ? 'quit' : 'read')} />
    </View>
  )
}
