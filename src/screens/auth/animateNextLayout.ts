import { LayoutAnimation } from 'react-native'

/** What the next change of the screen adds grows into its place. */
export function animateNextLayout(duration: number): void {
  const { Types, Properties } = LayoutAnimation
  LayoutAnimation.configureNext(
    LayoutAnimation.create(duration, Types.easeInEaseOut, Properties.scaleXY),
  )
}
