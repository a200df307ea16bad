/*
 * Shows three top bars: a plain one in its wrapper, a coloured one with a long title and a tag,
 * and one without a left icon. The first two share their actions.
 */
import { Text, View } from 'react-native'
import { TopBar, type TopBarAction } from '../../../src/ui/kit/TopBar'
import { TopBarWrapper } from '../../../src/ui/kit/TopBarWrapper'

/**
 * Covers both values of `show` used here: two actions with icons are 'always' shown, and
 * 'Archive', without an icon, is 'never'.
 */
const ACTIONS: TopBarAction[] = [
  { key: 'search', label: 'Search', leadingIcon: 'magnify', show: 'always' },
  { key: 'bell', label: 'Notifications', leadingIcon: 'bell-outline', show: 'always' },
  { key: 'archive', label: 'Archive', show: 'never' },
]

/**
 * A ready element, not a component, so it goes to the bar as a value.
 */
const tag = (
  <Text style={{ fontSize: 12, padding: 4, borderRadius: 4, backgroundColor: '#eaf3fe' }}>
    Archived
  </Text>
)

export function Bars() {
  return (
    <View style={{ gap: 16 }}>
      <TopBarWrapper>
        <TopBar label="Tasks" leftIcon="arrow-left" rightActions={ACTIONS} />
      </TopBarWrapper>
      <TopBar
        label="Summer festival 2027 with everybody from the northern offices"
        leftIcon="menu"
        tag={tag}
        rightActions={ACTIONS}
        backgroundColor="#0d84f6"
        color="#ffffff"
      />
      <TopBar label="Add Members" rightActions={[{ key: 'save', label: 'SAVE', show: 'always' }]} />
    </View>
  )
}
