import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { FittingText } from '../kit/FittingText'
import { Touchable } from '../kit/Touchable'

export interface TabAction {
  key: string
  label?: string
  /** Stands above the label. */
  icon?: IconName
  /** A red dot at the icon. */
  showIndicator?: boolean
  action: (event: GestureResponderEvent) => void
}

interface TabProps {
  tab: TabAction
  isActive: boolean
  isInverted: boolean
  hasCapitals: boolean
  onPress: (event: GestureResponderEvent) => void
}

const FAINT_WHITE = 'rgba(255, 255, 255, 0.7)'
const FAINT_BLACK = 'rgba(0, 0, 0, 0.7)'

function labelColour(isActive: boolean, isInverted: boolean): string {
  if (isInverted) return isActive ? '#3C3F43' : FAINT_BLACK
  return isActive ? '#fff' : FAINT_WHITE
}

/** Small labels need all the room that shorter ones leave them. */
const getShare = (label = ''): number => 4 + label.length

export function BarTab({ tab, isActive, isInverted, hasCapitals, onPress }: TabProps) {
  const { label, icon, showIndicator } = tab
  const color = labelColour(isActive, isInverted)
  const underline = isInverted ? FAINT_BLACK : FAINT_WHITE
  return (
    <Touchable
      role="tab"
      label={label}
      aria-selected={isActive}
      isBorderless
      onPress={onPress}
      style={[
        styles.tab,
        { borderBottomColor: isActive ? underline : 'transparent' },
        icon && { flexGrow: getShare(label) },
      ]}
    >
      {icon && (
        <View>
          <WrapperIcon name={icon} size={20} color={color} />
          {showIndicator && <View style={styles.indicator} />}
        </View>
      )}
      {label && (
        <FittingText
          style={[
            icon ? styles.labelUnderIcon : styles.label,
            icon && !hasCapitals && styles.small,
            isInverted && !isActive && styles.plain,
            { color },
          ]}
        >
          {hasCapitals ? label.toUpperCase() : label}
        </FittingText>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 2,
  },
  // Lines of their own height would cut off the accents of capitals.
  label: { fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  labelUnderIcon: {
    fontSize: 10,
    lineHeight: 16,
    fontWeight: 'bold',
    marginTop: 2,
  },
  // Takes no more room than capitals do.
  small: { fontSize: 12 },
  plain: { fontWeight: 'normal' },
  indicator: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#E52736',
  },
})
