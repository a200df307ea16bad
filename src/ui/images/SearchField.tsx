import { StyleSheet, TextInput, View } from 'react-native'
import { MaterialIcon } from '../kit/MaterialIcon'
import { useTheme } from '../kit/useTheme'

export interface SearchFieldProps {
  value: string
  placeholder: string
  onChangeText: (text: string) => void
}

export function SearchField({ value, placeholder, onChangeText }: SearchFieldProps) {
  const { colors } = useTheme()
  return (
    <View style={[styles.row, { backgroundColor: colors.surface, borderColor: colors.line }]}>
      <MaterialIcon name="magnify" color={colors.quiet} />
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.quiet}
        selectionColor={colors.primary}
        returnKeyType="search"
        value={value}
        onChangeText={onChangeText}
        style={[styles.input, { color: colors.onSurface }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    fontSize: 16,
  },
})
