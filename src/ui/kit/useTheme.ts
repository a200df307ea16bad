import { useTheme as usePaperTheme } from 'react-native-paper'
import type { KitTheme } from './buildTheme'

/** The theme around this component. */
export function useTheme(): KitTheme {
  return usePaperTheme<KitTheme>()
}
