// The player without expressions: animations can't bring code of their own.
import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { VectorAnimationProps } from './types'

/** A drawing that moves, as large as its surroundings allow. */
export function VectorAnimation({ source, isPlaying }: VectorAnimationProps) {
  const box = useRef<View>(null)
  const player = useRef<AnimationItem>(null)
  useEffect(() => {
    const loaded = lottie.loadAnimation({
      container: box.current as unknown as Element,
      renderer: 'svg',
      autoplay: false,
      // The player writes into what it is given.
      animationData: structuredClone(source),
    })
    player.current = loaded
    return () => loaded.destroy()
  }, [source])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source has a new player
  useEffect(() => {
    if (isPlaying) player.current?.goToAndPlay(0)
    else player.current?.goToAndStop(0)
  }, [source, isPlaying])
  return <View ref={box} aria-hidden style={{ flex: 1 }} />
}
