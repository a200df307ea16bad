import { StyleSheet, Text, type TextStyle, View } from 'react-native'
import { UserPresence } from '../../../models/people/UserPresence'
import { Touchable, type TouchableProps } from '../../../ui/kit/Touchable'
import { typography } from '../../../ui/kit/typography'
import type { StatusType } from './statusReducer'

interface StatusRowProps extends TouchableProps {
  type: StatusType
  text: string | undefined
  textStyle?: TextStyle | false
}

/** A status that can be chosen. */
export function StatusRow({ type, text, textStyle, ...touchable }: StatusRowProps) {
  return (
    <Touchable {...touchable} style={styles.row}>
      <StatusDot type={type} />
      <Text style={[typography.body1, styles.text, textStyle]}>{text}</Text>
    </Touchable>
  )
}

/** The colour that stands for a status everywhere. */
function StatusDot({ type }: { type: StatusType }) {
  const backgroundColor = UserPresence.getStatusTypeColor(type)
  return <View style={{ width: 12, height: 12, borderRadius: 6, backgroundColor }} />
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  text: { flexShrink: 1 },
})
