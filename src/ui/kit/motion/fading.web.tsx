import { View, type ViewStyle } from 'react-native'
import type { FadeInViewProps, FadeOutViewProps } from './fadingProps'

/** The page's styles have the movement, which a browser then makes by itself. */
const mark = { dataSet: { fading: '' } }

export function FadeInView({ duration, delay = 0, style, ...rest }: FadeInViewProps) {
  const times = { animationDuration: `${duration}ms`, animationDelay: `${delay}ms` }
  return <View {...rest} {...mark} style={[style, times as ViewStyle]} />
}

/** Gone at once: a copy that fades would take the presses meant for what lies under it. */
export const FadeOutView = ({ duration: _, ...rest }: FadeOutViewProps) => <View {...rest} />
