import LottieView from 'lottie-react-native'
import { type ComponentRef, useEffect, useRef } from 'react'
import type { VectorAnimationProps } from './types'

/** A drawing that moves, as large as its surroundings allow. */
export function VectorAnimation({ source, isPlaying }: VectorAnimationProps) {
  const player = useRef<ComponentRef<typeof LottieView>>(null)
  useEffect(() => {
    if (isPlaying) player.current?.play()
    else player.current?.reset()
  }, [isPlaying])
  return <LottieView ref={player} source={source} loop style={{ flex: 1 }} />
}
