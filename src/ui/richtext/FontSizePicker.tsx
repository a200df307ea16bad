import { useRef, useState } from 'react'
import { type LayoutChangeEvent, ScrollView, StyleSheet } from 'react-native'
import { Touchable } from '../kit/Touchable'
import { Text } from '../widgets/Text'
import { fontSizes, getFontSizeLabel } from './fontSizes'

interface FontSizePickerProps {
  /** The one that is chosen at first. */
  fontSize: string
  onSelectFontSize: (fontSize: string) => void
}

const HEIGHT = 220

/** The list of text sizes. */
export function FontSizePicker({ fontSize, onSelectFontSize }: FontSizePickerProps) {
  const [chosen, setChosen] = useState(fontSize)
  const list = useRef<ScrollView>(null)
  const showFirst = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - (HEIGHT - layout.height) / 2, animated: false })
  const choose = (size: string) => {
    setChosen(size)
    onSelectFontSize(size)
  }
  return (
    <ScrollView
      ref={list}
      style={styles.list}
      contentContainerStyle={styles.rows}
      keyboardDismissMode="none"
      keyboardShouldPersistTaps="always"
    >
      {fontSizes.map((size) => (
        <Touchable
          key={size}
          isOn={size === chosen}
          onLayout={size === fontSize ? showFirst : undefined}
          onPress={() => choose(size)}
          style={styles.row}
        >
          <Text numberOfLines={2} style={[styles.label, size === chosen && styles.chosen]}>
            {getFontSizeLabel(size)}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { height: HEIGHT, flexGrow: 0, flexShrink: 1 },
  rows: { padding: 5 },
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: 5 },
  label: {
    fontSize: 16,
    color: '#3c3f43',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    overflow: 'hidden',
  },
  chosen: { backgroundColor: '#eee' },
})
