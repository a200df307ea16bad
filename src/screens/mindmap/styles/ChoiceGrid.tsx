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
  inRow?: 3 | 6
}

/** Pictures to choose from. */
export function ChoiceGrid<Option>({
  label,
  options,
  chosen,
  getLabel,
  draw,
  onChoose,
  disabled = false,
  inRow = 3,
}: ChoiceGridProps<Option>) {
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.grid, disabled && rowStyles.disabled]}
    >
      {options.map((option, index) => (
        <View key={getLabel(index + 1)} style={inRow === 3 ? styles.cell : styles.smallCell}>
          <Touchable
            role="radio"
            aria-checked={index === chosen}
            label={getLabel(index + 1)}
            disabled={disabled}
            hitSlop={inRow === 3 ? undefined : 4}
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
  cell: { width: `${100 / 3}%`, padding: 8 },
  smallCell: {
    width: `${100 / 6}%`,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
