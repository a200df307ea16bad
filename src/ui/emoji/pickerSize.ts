import { device } from '../../platform/device'

interface PickerSize {
  emojiSize: number
  /** Of the icons of the categories. */
  anchorSize: number
  perLine: number
  /** Lines that show at once. */
  lines: number
}

export const pickerSize: PickerSize = device.isTablet
  ? { emojiSize: 40, anchorSize: 34, perLine: 10, lines: 5 }
  : { emojiSize: 30, anchorSize: 24, perLine: 7, lines: 3 }
