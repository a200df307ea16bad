import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'

/** A word and the picker that goes on with the sentence. */
export function SentenceRow({ label, children }: { label: string; children: ReactNode }) {
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <Text style={[styles.label, { color: colors.onSurface }]}>{`${label} `}</Text>
      <View style={styles.picker}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexBasis: 280,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: space.edge,
  },
  label: { minWidth: 72, fontSize: 16 },
  picker: { flex: 1 },
})
