import { StyleSheet, View } from 'react-native'
import { SvgIcon } from '../../../ui/icons/SvgIcon'
import { theme } from '../../../ui/kit/theme'
import { radius } from '../../../ui/kit/tokens'

export const BoardItemDocument = () => (
  <View style={styles.panel}>
    <SvgIcon name="wb-document" size={240} />
  </View>
)

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.card,
    borderWidth: 2,
    borderColor: theme.colors.primary,
    backgroundColor: '#f4f9ff',
  },
})
