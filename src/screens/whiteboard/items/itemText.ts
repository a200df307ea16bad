import { StyleSheet } from 'react-native'

/** The texts of items. */
export const itemText = StyleSheet.create({
  centred: { textAlign: 'center' },
  title: { fontWeight: '600' },
})
