import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../kit/Divider'
import { column, space } from '../kit/tokens'
import { CreatedBy } from './CreatedBy'

/** Who made something, and when, at the foot of a tab. */
export const CreatedByBar = (props: ComponentProps<typeof CreatedBy>) => (
  <>
    <Divider />
    <View style={styles.bar}>
      <View style={column.text}>
        <CreatedBy {...props} />
      </View>
    </View>
  </>
)

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: space.edge,
    paddingVertical: space.line,
  },
})
