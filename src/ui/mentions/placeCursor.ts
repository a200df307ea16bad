import type { TextInput } from 'react-native'

export const placeCursor = (input: TextInput, start: number, end = start): void =>
  input.setSelection(start, end)

/** Only browsers need it. */
export const showCursor = (_input: TextInput): void => {}
