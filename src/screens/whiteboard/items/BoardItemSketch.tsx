import { StyleSheet, Text, View } from 'react-native'
import { theme } from '../../../ui/kit/theme'
import { radius } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'

/** Sketches are only drawn by other clients. */
export const BoardItemSketch = () => (
  <View style={styles.panel}>
    <Text style={styles.text}>Unsupported sketch</Text>
  </View>
)

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: 'rgba(0,0,0,0.03)',
  },
  text: { ...typography.body2, color: theme.colors.quiet, textAlign: 'center' },
})
