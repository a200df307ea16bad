import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'

const ICON = 24

export const CONTENT_START = ICON + space.inside

/** A line of the form. One without an icon belongs to the line above it. */
export function FormRow({ icon, children }: { icon?: IconName; children: ReactNode }) {
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        {icon && <WrapperIcon name={icon} size={24} color={colors.quiet} />}
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.inside, minHeight: 44 },
  icon: { width: ICON },
  content: { flex: 1 },
})
