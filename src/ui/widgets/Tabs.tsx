import { useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import { useScreenEvents } from '../kit/screen/screen'
import { column } from '../kit/tokens'
import { leadingDebounce } from '../leadingDebounce'
import { Colors } from '../theme/Colors'
import type { ColorTheme } from '../theme/colorTheme'
import { BarTab, type TabAction } from './BarTab'

export interface TabsProps {
  /** Key of the active tab: a press changes it only through the screen. */
  currentAction?: string
  show?: boolean
  height?: number
  actions?: readonly TabAction[]
  /** Colours the bar like the tasks of a category. */
  useThemeBackground?: boolean
  theme?: ColorTheme<{ task: { fill: string } }>
  themeStyle?: GroupStyle | null
  /** A light bar with dark labels. */
  invert?: boolean
  /** For tabs that only turn the pages below them: each press counts, and titles stand as they are written. */
  turnsPages?: boolean
}

const PRESS_PAUSE = 500

/** The row of tabs under a screen's top bar. A press on the active one scrolls its list to the top. */
export function Tabs({
  currentAction = '',
  show = true,
  height = 48,
  actions = [],
  useThemeBackground = false,
  theme,
  themeStyle,
  invert = false,
  turnsPages = false,
}: TabsProps) {
  const screen = useScreenEvents()
  const [afterPause] = useState(() => leadingDebounce((act: () => void) => act(), PRESS_PAUSE))
  if (!show) return null

  const press = ({ key, action }: TabAction, event: GestureResponderEvent) => {
    const act = () => {
      action(event)
      if (key === currentAction) screen.emit('list:scrollToTop', key)
    }
    if (turnsPages) act()
    else afterPause(act)
  }
  const colours = themeStyle && theme?.groups[themeStyle]
  const themeFill = useThemeBackground && (colours || theme?.workspace)?.task.fill
  const backgroundColor = themeFill || (invert ? '#fff' : Colors.darkBackground)
  return (
    <View style={{ backgroundColor }}>
      <View role="tablist" style={[column.text, styles.tabs, { height }]}>
        {actions.map((tab) => (
          <BarTab
            key={tab.key}
            tab={tab}
            isActive={tab.key === currentAction}
            isInverted={invert}
            hasCapitals={!turnsPages}
            onPress={(event) => press(tab, event)}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ tabs: { flexDirection: 'row' } })
