/*
 * Shows a long list in sections next to buttons that steer it. The buttons and the list do not
 * know each other: the buttons emit events on the surrounding screen, and the list is addressed by
 * its `eventKey`.
 */
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { Screen, useScreenEvents } from '../../../src/ui/kit/screen/screen'
import { SmartSectionList } from '../../../src/ui/lists/SmartSectionList'
import { Text } from '../../../src/ui/widgets/Text'

/**
 * Each item's text starts with its section's title, so "Today 1" and "Earlier 1" differ and the
 * text can serve as the key.
 */
const sections = ['Today', 'Earlier'].map((title) => ({
  title,
  data: Array.from({ length: 200 }, (_, index) => `${title} ${index + 1}`),
}))

export function PausableList() {
  return (
    <Screen>
      <Events />
      <View style={{ height: 200 }}>
        <SmartSectionList
          testID="chats"
          eventKey="chats"
          noResumeOnScroll
          sections={sections}
          keyExtractor={(item) => item}
          renderItem={({ item }) => <Text style={{ height: 40 }}>{item}</Text>}
          renderSectionHeader={({ section }) => (
            <Text style={{ height: 40, fontWeight: '600', backgroundColor: '#f4f8fd' }}>
              {section.title}
            </Text>
          )}
        />
      </View>
    </Screen>
  )
}

/**
 * A component of its own, so that the hook is called below `Screen` and not in the component that
 * renders it. Pause and resume name the list they mean: "chats" matches the list above, "tasks"
 * does not.
 */
function Events() {
  const events = useScreenEvents()
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      <Button label="To the top" onPress={() => events.emit('list:scrollToTop')} />
      <Button label="Pause" onPress={() => events.emit('list:pause', 'chats')} />
      <Button label="Resume other" onPress={() => events.emit('list:resume', 'tasks')} />
      <Button label="Resume" onPress={() => events.emit('list:resume', 'chats')} />
    </View>
  )
}
