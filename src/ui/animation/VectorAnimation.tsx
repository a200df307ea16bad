import LottieView from 'lottie-react-native'
import { type ComponentRef, useEffect, useRef } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import type { VectorAnimationProps } from './types'

/** A drawing that moves, as large as its surroundings allow. */
export function VectorAnimation({ source, isPlaying }: VectorAnimationProps) {
  const player = useRef<ComponentRef<typeof LottieView>>(null)
  const plays = !useReducedMotion() && isPlaying
  useEffect(() => {
    if (plays) player.current?.play()
    else player.current?.reset()
  }, [plays])
  return <LottieView ref={player} source={source} loop style={{ flex: 1 }} />
}
