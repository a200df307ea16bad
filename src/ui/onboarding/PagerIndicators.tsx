import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

interface PagerIndicatorsProps {
  selectedIndex: number
  /** One dot a page. */
  children: ReactNode
}

/** A dot for each page. That of the current page is larger. */
export function PagerIndicators({ selectedIndex, children }: PagerIndicatorsProps) {
  return (
    <View aria-hidden style={styles.row}>
      {Children.toArray(children).map((dot, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dots are told apart by their place
        <View key={index} style={[styles.dot, index === selectedIndex && styles.selectedDot]}>
          {dot}
        </View>
      ))}
    </View>
  )
}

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
