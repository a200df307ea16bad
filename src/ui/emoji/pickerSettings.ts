import { device } from '../../platform/device'

/** How large the picker is. */
export interface PickerSettings {
  emojiSize: number
  /** Of the icons of the categories. */
  anchorSize: number
  perLine: number
  /** Lines that show at once. */
  rows: number
  fontSize: number
  accentColor: string
}

const SIZES = device.isTablet
  ? { emojiSize: 40, anchorSize: 34, perLine: 10, rows: 5 }
  : { emojiSize: 30, anchorSize: 24, perLine: 7, rows: 3 }

export const pickerSettings: PickerSettings = {
  ...SIZES,
  fontSize: 16,
  accentColor: '#0d84f6',
}
