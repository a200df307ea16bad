import { StyleSheet, View } from 'react-native'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import type { CardProps } from './cardProps'

const WIDTH = 40

export function CardIcon({ look, color }: CardProps) {
  const { icon, iconSize = WIDTH, iconColor = color } = look
  return (
    <View style={styles.box}>
      {icon && <WrapperIcon name={icon} size={iconSize} color={iconColor} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // With or without an icon, the texts of all cards begin at the same place.
  box: { width: WIDTH, alignItems: 'center' },
})
