import { StyleSheet, View } from 'react-native'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'

/** Of the area that takes hold of the corner, in units of the canvas. */
export const CORNER = { size: 30, beyond: 10 }

/** Shows where a selected item can be made larger. The canvas takes the touches. */
export const ResizeButton = () => (
  <View style={styles.button}>
    <View style={styles.turned}>
      <WrapperIcon name="toolbar_expand" size={25} color="#fff" />
    </View>
  </View>
)

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: -CORNER.beyond,
    bottom: -CORNER.beyond,
    width: CORNER.size,
    height: CORNER.size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CORNER.size / 2,
    backgroundColor: '#027af4',
    pointerEvents: 'none',
  },
  turned: { transform: [{ rotate: '90deg' }] },
})
