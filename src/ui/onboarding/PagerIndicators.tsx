import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '../kit/Touchable'

interface PagerIndicatorsProps {
  selectedIndex: number
  /** A dot was pressed. Keys and screen readers turn the pages themselves. */
  onPress?: (index: number) => void
  /** One dot a page. */
  children: ReactNode
}

/** A dot for each page. That of the current page is larger. */
export function PagerIndicators({ selectedIndex, onPress, children }: PagerIndicatorsProps) {
  return (
    <View aria-hidden testID="dots" style={styles.row}>
      {Children.toArray(children).map((dot, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are told apart by their place
          key={index}
          focusable={false}
          tabIndex={-1}
          disabled={!onPress}
          onPress={() => onPress?.(index)}
          hitSlop={REACH}
        >
          <View style={[styles.dot, index === selectedIndex && styles.selectedDot]}>{dot}</View>
        </Touchable>
      ))}
    </View>
  )
}

/** A finger finds a dot as high as a button; its neighbours are near. */
const REACH = { top: 15, bottom: 15, left: 0, right: 0 }

/** The dot of a page, in the page's own colour. */
export function Indicator({ color }: { color: string }) {
  return <View style={[styles.fill, { backgroundColor: color }]} />
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 18,
  },
  dot: {
    width: 6,
    height: 6,
    margin: 4,
    borderRadius: 5,
    overflow: 'hidden',
  },
  selectedDot: { width: 10, height: 10 },
  fill: { flex: 1, borderRadius: 5 },
})
