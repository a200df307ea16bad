import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { CreatedBy } from '../../../ui/people/CreatedBy'

/** The line at the foot of a branch's notes: who has made the branch, and when. */
export function PaperItemCreatedBy(props: ComponentProps<typeof CreatedBy>) {
  const { colors } = useTheme()
  return (
    <View style={[styles.line, { borderTopColor: colors.line }]}>
      <CreatedBy {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: space.edge,
    paddingVertical: space.line,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
})
