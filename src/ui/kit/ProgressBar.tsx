import { View } from 'react-native'
import { ProgressBar as PaperProgressBar } from 'react-native-paper'

export interface ProgressBarProps {
  /** From 0 to 1; without it the bar only tells that something goes on. */
  value?: number
  color?: string
  label?: string
}

export function ProgressBar({ value, color, label }: ProgressBarProps) {
  return (
    // In a browser the library's bar is as high as what it stands in.
    <View style={{ height: 4 }}>
      <PaperProgressBar
        progress={value ?? 0}
        indeterminate={value === undefined}
        color={color}
        aria-label={label}
      />
    </View>
  )
}
