import { StyleSheet, Text, View } from 'react-native'

interface ModalTitleProps {
  title?: string
  separator?: boolean
}

/** The first line of a dialog. */
export function ModalTitle({ title = '', separator = false }: ModalTitleProps) {
  if (!title) return null
  return (
    <View style={[styles.container, separator && styles.separator]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 24 },
  separator: { minHeight: 64, borderBottomWidth: 1, borderBottomColor: '#e3e3e3' },
  title: {
    color: '#1c1c1c',
    fontWeight: 'bold',
    fontSize: 20,
    lineHeight: 28,
    marginVertical: 18,
  },
})
