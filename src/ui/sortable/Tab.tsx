import { cloneElement, isValidElement, type ReactElement } from 'react'
import { type GestureResponderEvent, StyleSheet } from 'react-native'
import { FittingText } from '../kit/FittingText'
import { Touchable } from '../kit/Touchable'
import { theme } from '../kit/theme'
import { typography } from '../kit/typography'

export interface TabPress {
  event: GestureResponderEvent
  index: number
  id: string
}

export interface TabProps {
  /** A text, or an icon, which is given the tab's colour. */
  label: string | ReactElement<{ color?: string }>
  id: string
  /** What screen readers say where the label is an icon. */
  'aria-label'?: string
  active?: boolean
  /** The row gives the rest. */
  index?: number
  invert?: boolean
  bottom?: boolean
  onPress?: (press: TabPress) => void
  onPressFallback?: (press: TabPress & { active: boolean }) => void
}

function tabColour(active: boolean, invert: boolean): string {
  if (invert) return active ? theme.colors.primary : 'rgba(13,132,246,0.7)'
  return active ? '#ffffff' : 'rgba(255,255,255,0.7)'
}

export function Tab({
  label,
  id,
  'aria-label': name,
  active = false,
  index = 0,
  invert = false,
  onPress,
  onPressFallback,
}: TabProps) {
  const color = tabColour(active, invert)
  const press = (event: GestureResponderEvent) => {
    if (onPress) onPress({ event, index, id })
    else onPressFallback?.({ event, active, index, id })
  }
  return (
    <Touchable
      role="tab"
      aria-selected={active}
      label={name ?? (typeof label === 'string' ? label : id)}
      onPress={press}
      style={styles.tab}
    >
      {isValidElement(label) ? (
        cloneElement(label, { color })
      ) : (
        <FittingText style={[typography.button, { color }]}>{label.toUpperCase()}</FittingText>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
})
