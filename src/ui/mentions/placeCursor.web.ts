import type { TextInput } from 'react-native'

/** In a browser the field is the element itself. */
export function placeCursor(input: TextInput, start: number, end = start): void {
  const field = input as unknown as HTMLTextAreaElement
  // It stands at the end already when the text has been replaced.
  if (field.selectionStart !== start || field.selectionEnd !== end) {
    field.setSelectionRange(start, end)
  }
}
