import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'

interface SidebarRowProps {
  label: string
  /** The icon, or whatever stands in its place. */
  children: ReactNode
  onPress: () => void
}

export function SidebarRow({ label, children, onPress }: SidebarRowProps) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.row}>
      <View aria-hidden style={styles.icon}>
        {children}
      </View>
      <Text numberOfLines={2} style={[typography.subtitle2, styles.label]}>
        {label}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    marginHorizontal: 8,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  icon: { width: 40, alignItems: 'center' },
  // A long word would push it out of the menu.
  label: { flex: 1, minWidth: 0, fontWeight: '500' },
})
