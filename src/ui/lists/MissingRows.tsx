import { StyleSheet, Text, View } from 'react-native'
import { Button, type ButtonProps } from '../kit/Button'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'

interface MissingRowsProps {
  text: string
  action: Pick<ButtonProps, 'label' | 'onPress' | 'kind' | 'isBusy'>
}

/** Stands below the last row of a list whose older ones didn't come. */
export function MissingRows({ text, action }: MissingRowsProps) {
  return (
    <View role="status" style={styles.foot}>
      <Text style={[typography.body2, styles.text]}>{text}</Text>
      <Button {...action} />
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: space.edge, padding: space.group },
  text: { textAlign: 'center' },
})
