import { StyleSheet } from 'react-native'
import { scale } from '../kit/scale'

/** The looks of rows and labels that all pickers share. */
export const pickerStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  containerDisabled: { opacity: 0.6 },
  selectedOption: { flex: 1 },
  caret: { width: scale(24) },
  item: { flexDirection: 'row', alignItems: 'center' },
  itemActive: { backgroundColor: '#eee' },
  itemLabel: { color: '#3c3f43', fontSize: scale(16) },
  smallItemLabel: { color: '#3c3f43', fontSize: scale(14) },
  itemLabelDisabled: { color: '#757575', fontSize: scale(16), opacity: 0.6 },
  itemPlaceholder: { color: '#757575', fontSize: scale(16) },
})
