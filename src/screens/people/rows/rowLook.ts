import { StyleSheet } from 'react-native'

/** The rows of people and of chats. */
export const rowLook = StyleSheet.create({
  row: { gap: 12, minHeight: 72 },
  unread: { backgroundColor: '#e9f2f9' },
  line: { borderBottomWidth: 1, borderBottomColor: '#d3e4f0' },
  ownLine: { borderBottomWidth: 1, borderBottomColor: '#e0e0e0' },
  favouriteLine: { borderBottomWidth: 1, borderBottomColor: '#ffd179' },
})
