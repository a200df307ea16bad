import type { Ref } from 'react'
import type { View, ViewProps } from 'react-native'

/** Times are in milliseconds. */
export interface FadeOutViewProps extends ViewProps {
  duration: number
}

export interface FadeInViewProps extends FadeOutViewProps {
  delay?: number
  ref?: Ref<View>
}
