import { Platform, type ViewProps } from 'react-native'

/** Whether a button is on. To screen readers of browsers a button is pressed, to those of phones selected. */
export const tellIsOn = (isOn: boolean | undefined): ViewProps =>
  Platform.OS === 'web' ? ({ 'aria-pressed': isOn } as ViewProps) : { 'aria-selected': isOn }
