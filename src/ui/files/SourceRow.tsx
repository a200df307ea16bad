import { StyleSheet, Text } from 'react-native'
import type { MaterialIconName } from '../icons/materialIcons'
import { MaterialIcon } from '../kit/MaterialIcon'
import { rowStyles } from '../kit/rowStyles'
import { Touchable } from '../kit/Touchable'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'

interface SourceRowProps {
  icon: MaterialIconName
  label: string
  onPress: () => void
}

/** One of the places that a file can come from. */
export function SourceRow({ icon, label, onPress }: SourceRowProps) {
  const { colors } = useTheme()
  return (
    <Touchable onPress={onPress} style={[rowStyles.row, styles.row]}>
      <MaterialIcon name={icon} color={colors.quiet} />
      <Text numberOfLines={1} style={[typography.subtitle1, styles.label]}>
        {label}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { gap: space.edge, minHeight: 56 },
  label: { flex: 1 },
})
