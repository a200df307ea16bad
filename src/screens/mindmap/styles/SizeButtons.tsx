import { StyleSheet, View } from 'react-native'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'

interface SizeButtonsProps {
  label: string
  /** The words by the value that they stand for. */
  sizes: Record<string, string>
  value: string | null | undefined
  /** Also called for the size that it has. */
  onChange: (size: string) => void
  disabled?: boolean
}

export const SizeButtons = ({ label, sizes, value, onChange, disabled }: SizeButtonsProps) => (
  <View role="group" aria-label={label} style={styles.row}>
    {Object.entries(sizes).map(([size, words]) => (
      <Button
        key={size}
        label={words}
        kind={size === value ? 'contained' : 'outlined'}
        isOn={size === value}
        disabled={disabled}
        onPress={() => onChange(size)}
        style={styles.button}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  button: { paddingHorizontal: 12 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: space.part,
    paddingHorizontal: space.edge,
    paddingVertical: space.part,
  },
})
