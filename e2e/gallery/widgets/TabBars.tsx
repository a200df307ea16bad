/*
 * Shows tab bars in several looks inside one Screen. Bar keeps its own current tab, while the bars
 * with icons stay on a fixed one. ScrollMark listens to the events of the screen and prints what
 * arrives.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Screen, useScreenEvents } from '../../../src/ui/kit/screen/screen'
import { defaultTheme } from '../../../src/ui/theme/defaultTheme'
import { Tabs, type TabsProps } from '../../../src/ui/widgets/Tabs'
import { Text } from '../../../src/ui/widgets/Text'

const LABELS = ['New', 'Dismissed']
const ICONS = ['visual_view', 'column_view', 'awaiting_review'] as const

function Bar({ labels = LABELS, ...look }: TabsProps & { labels?: string[] }) {
  // Starts on the first label. Labels are the keys as well, so they have to differ within a bar.
  const [key, setKey] = useState(labels[0])
  const actions = labels.map((label) => ({ key: label, label, action: () => setKey(label) }))
  return <Tabs currentAction={key} actions={actions} {...look} />
}

function ScrollMark() {
  const screen = useScreenEvents()
  const [scrolled, setScrolled] = useState('')
  useEffect(() => {
    // The state setter is the listener itself, so cleanup can remove exactly the function that was
    // added.
    screen.addListener('list:scrollToTop', setScrolled)
    return () => screen.removeListener('list:scrollToTop', setScrolled)
  }, [screen])
  return <Text>Scrolled to the top: {scrolled}</Text>
}

export function TabBars() {
  // Labels are matched to icons by index, and only the second tab has an indicator.
  const icons = ICONS.map((icon, index) => ({
    key: icon,
    icon,
    label: ['Workflow', 'Liste der Aufgaben', 'Kalender'][index],
    showIndicator: index === 1,
    action: () => {},
  }))
  return (
    <Screen>
      <View style={{ gap: 16 }}>
        <Bar />
        <ScrollMark />
        <Bar invert labels={['Start Date', 'Due Date', 'A very long label that shrinks']} />
        <Tabs height={66} currentAction="visual_view" actions={icons} />
        <Tabs height={66} invert currentAction="visual_view" actions={icons} />
        <Bar useThemeBackground theme={defaultTheme} themeStyle="STYLE_6" />
      </View>
    </Screen>
  )
}
