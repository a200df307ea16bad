import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { log } from '../../log'
import { toElement } from '../kit/focus/toElement'
import { isMotionReduced } from '../kit/motion/reducedMotion'
import type { VectorAnimationProps } from './types'

/**
 * The player without expressions: animations can't bring code of their own. It is large, so a page
 * only fetches it for its first animation.
 */
const loadPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default

/** A drawing that moves, as large as its surroundings allow. */
export function VectorAnimation({ source, isPlaying }: VectorAnimationProps) {
  const box = useRef<View>(null)
  const [animation, setAnimation] = useState<AnimationItem | null>(null)
  useEffect(() => {
    let isGone = false
    let loaded: AnimationItem | undefined
    const show = async () => {
      const player = await loadPlayer()
      const container = toElement(box.current)
      if (isGone || !container) return
      loaded = player.loadAnimation({
        container,
        renderer: 'svg',
        autoplay: false,
        // The player writes into what it is given.
        animationData: structuredClone(source),
      })
      setAnimation(loaded)
    }
    show().catch((error) => log('VectorAnimation: could not be shown', error))
    return () => {
      isGone = true
      loaded?.destroy()
      setAnimation(null)
    }
  }, [source])
  const plays = !isMotionReduced() && isPlaying
  useEffect(() => {
    if (plays) animation?.goToAndPlay(0)
    else animation?.goToAndStop(0)
  }, [animation, plays])
  return <View ref={box} aria-hidden style={{ flex: 1 }} />
}
