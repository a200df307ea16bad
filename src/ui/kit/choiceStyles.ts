import { StyleSheet } from 'react-native'

/** How a box or a dot stands beside its label. */
export const choiceStyles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, borderRadius: 8 },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.4 },
})
