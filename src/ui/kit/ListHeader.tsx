import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { partHeading } from './heading'
import { space } from './tokens'
import { typography } from './typography'
import { useTheme } from './useTheme'

interface ListHeaderProps {
  title: string
  /** Stands at the end of the line, such as a count. */
  right?: ReactNode
}

/** The heading of a group of list items. */
export function ListHeader({ title, right }: ListHeaderProps) {
  const { colors } = useTheme()
  const color = colors.quiet
  return (
    <View style={styles.row}>
      <Text {...partHeading} style={[typography.subtitle2, styles.title, { color }]}>
        {title}
      </Text>
      {typeof right === 'string' ? (
        <Text style={[typography.body2, { color }]}>{right}</Text>
      ) : (
        right
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.edge,
    paddingTop: space.group,
    paddingHorizontal: space.edge,
    paddingBottom: space.part,
  },
  title: { flex: 1 },
})
