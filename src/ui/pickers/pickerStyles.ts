import { StyleSheet } from 'react-native'

/** The looks of rows and labels that all pickers share. */
export const pickerStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  containerDisabled: { opacity: 0.6 },
  selectedOption: { flex: 1 },
  caret: { width: 24 },
  item: { flexDirection: 'row', alignItems: 'center' },
  itemActive: { backgroundColor: '#eee' },
  itemLabel: { color: '#3c3f43', fontSize: 16 },
  smallItemLabel: { color: '#3c3f43', fontSize: 14 },
  itemLabelDisabled: { color: '#757575', fontSize: 16, opacity: 0.6 },
  itemPlaceholder: { color: '#757575', fontSize: 16 },
})
