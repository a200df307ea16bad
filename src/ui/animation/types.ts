import type { AnimationObject } from 'lottie-react-native'

/** The content of an animation file in the Lottie format. */
export type AnimationSource = AnimationObject

export interface VectorAnimationProps {
  source: AnimationSource
  /** Plays from the start whenever this becomes true, and goes back to the start when it ends. */
  isPlaying: boolean
}
