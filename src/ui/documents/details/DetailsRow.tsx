import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FOCUSES_CONTROL } from '../../kit/focus/focusesControl'
import { partHeading } from '../../kit/heading'
import { space } from '../../kit/tokens'
import { typography } from '../../kit/typography'
import { useTheme } from '../../kit/useTheme'

interface DetailsRowProps {
  label: string
  /** Names what follows below. */
  isHeading?: boolean
  /** What a press on the words does, where they belong to the control. */
  onPress?: () => void
  /** What is set, at the end of the line, or on the next one where it is too wide. */
  children?: ReactNode
}

/** What can be set, in words, and the control for it. */
export function DetailsRow({ label, isHeading = false, onPress, children }: DetailsRowProps) {
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <Text
        {...(isHeading && partHeading)}
        {...(onPress && FOCUSES_CONTROL)}
        onPress={onPress}
        style={[
          typography.body1,
          styles.label,
          isHeading && styles.heading,
          onPress && styles.target,
          { color: colors.onSurface },
        ]}
      >
        {label}
      </Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: space.edge,
    minHeight: 56,
    paddingVertical: space.part,
  },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  // One word, as a rule, which leaves the line to its button.
  heading: { flexBasis: 'auto' },
  // As high as a finger needs, in a row that stays as it is. A double press marks no words.
  target: { paddingVertical: 10, marginVertical: -10, userSelect: 'none' },
})
