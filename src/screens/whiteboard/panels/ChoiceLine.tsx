import { type ReactNode, useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { useMouseSwipe } from '../../../ui/pager/useMouseSwipe'

interface ChoiceLineProps<Choice> {
  label: string
  data: readonly Choice[]
  getKey: (choice: Choice) => string
  /** For screen readers. */
  getLabel: (number: number) => string
  isChosen: (choice: Choice) => boolean
  draw: (choice: Choice, isChosen: boolean) => ReactNode
  onSelect: (choice: Choice) => void
}

const stay = () => {}

/** Pictures to choose from, in a line that scrolls sideways. */
export function ChoiceLine<Choice>(props: ChoiceLineProps<Choice>) {
  const { label, data, getKey, getLabel, isChosen, draw, onSelect } = props
  const { colors } = useTheme()
  const scroller = useRef<ScrollView>(null)
  useMouseSwipe(scroller, stay)
  return (
    <View role="radiogroup" aria-label={label}>
      <Text aria-hidden style={[styles.heading, { color: colors.onSurface }]}>
        {label}
      </Text>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.line}
      >
        {data.map((choice, index) => (
          <Touchable
            key={getKey(choice)}
            role="radio"
            aria-checked={isChosen(choice)}
            label={getLabel(index + 1)}
            onPress={() => onSelect(choice)}
            style={styles.choice}
          >
            {draw(choice, isChosen(choice))}
          </Touchable>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { fontSize: 16, fontWeight: '500', lineHeight: 24, paddingHorizontal: space.edge },
  line: { paddingHorizontal: space.inside, paddingVertical: space.line, gap: space.line },
  choice: { borderRadius: 12 },
})
