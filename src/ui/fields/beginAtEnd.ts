import { Platform, type TextInput } from 'react-native'
import { placeCursor } from '../mentions/placeCursor'

/** The `ref` of a field whose writer goes on behind what is there. A browser begins before the first letter. */
export function beginAtEnd(field: TextInput | null): void {
  if (field && Platform.OS === 'web') placeCursor(field, 1_000_000)
}
