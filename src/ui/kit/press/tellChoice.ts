import { Platform, type ViewProps } from 'react-native'

/**
 * What has been chosen in a list that opens. Browsers read the words inside; to screen readers of phones its label
 * hides them.
 */
export const tellChoice = (text: string | undefined): ViewProps =>
  Platform.OS === 'web' ? {} : { 'aria-valuetext': text }
