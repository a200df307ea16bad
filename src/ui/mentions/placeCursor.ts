import type { TextInput } from 'react-native'

export const placeCursor = (input: TextInput, start: number, end = start): void =>
  input.setSelection(start, end)
