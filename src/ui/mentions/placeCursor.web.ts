import type { TextInput } from 'react-native'

/** In a browser the field is the element itself. */
export function placeCursor(input: TextInput, place: number): void {
  const field = input as unknown as HTMLTextAreaElement
  // It stands at the end already when the text has been replaced.
  if (field.selectionEnd !== place) field.setSelectionRange(place, place)
}
