import type { TextInput } from 'react-native'

export const placeCursor = (input: TextInput, place: number): void =>
  input.setSelection(place, place)
