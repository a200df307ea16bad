import { LayoutAnimation } from 'react-native'
import { animateNextLayout } from '../../../ui/kit/motion/animateNextLayout'

/** What the next change of the screen adds grows into its place. */
export function growNextLayout(duration: number): void {
  const { Types, Properties } = LayoutAnimation
  animateNextLayout(LayoutAnimation.create(duration, Types.easeInEaseOut, Properties.scaleXY))
}
