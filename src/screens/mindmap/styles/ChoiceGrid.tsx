import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { rowStyles } from '../../../ui/kit/rowStyles'
import { Touchable } from '../../../ui/kit/Touchable'

interface ChoiceGridProps<Option> {
  /** What is chosen, for screen readers. */
  label: string
  options: readonly Option[]
  /** -1 while none of them is chosen. */
  chosen: number
  getLabel: (number: number) => string
  draw: (option: Option, isChosen: boolean) => ReactNode
  /** Not called for what is chosen already. */
  onChoose: (option: Option) => void
  disabled?: boolean
}

const IN_ROW = 3

/** Pictures to choose from, three in a row. */
export function ChoiceGrid<Option>({
  label,
  options,
  chosen,
  getLabel,
  draw,
  onChoose,
  disabled = false,
}: ChoiceGridProps<Option>) {
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.grid, disabled && rowStyles.disabled]}
    >
      {options.map((option, index) => (
        <View key={getLabel(index + 1)} style={styles.cell}>
          <Touchable
            role="radio"
            aria-checked={index === chosen}
            label={getLabel(index + 1)}
            disabled={disabled}
            onPress={() => index !== chosen && onChoose(option)}
          >
            {draw(option, index === chosen)}
          </Touchable>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    padding: 8,
  },
  cell: { width: `${100 / IN_ROW}%`, padding: 8 },
})
