import { StyleSheet, Text, View } from 'react-native'

/** Stands for a file that has no picture. */
export const FilePlaceholder = ({ text }: { text: string }) => (
  <View style={styles.panel}>
    <View style={[styles.square, styles.outer]}>
      <View style={[styles.square, styles.inner]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
          {text}
        </Text>
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopStartRadius: 17,
    borderTopEndRadius: 17,
    backgroundColor: '#eef1f5',
  },
  square: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: '#fff' },
  outer: { width: 84, height: 84, borderRadius: 10 },
  inner: { width: 78, height: 78, paddingHorizontal: 4, borderRadius: 8 },
  text: { fontSize: 18, fontWeight: '600', color: '#868f9e' },
})
