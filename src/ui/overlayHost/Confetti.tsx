import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { EventBus } from '../../app/eventBus'
import { AnimateImage } from '../animation/AnimateImage'
import { confettiSheets } from './confettiSheets'

const FRAMES = 63
const FRAMES_PER_SECOND = 21
const FRAMES_PER_SHEET = FRAMES / confettiSheets.length
/** Height against width of a frame. */
const PROPORTION = 900 / 408

/** Falls over the whole app once, each time that somebody calls for it. */
export function Confetti() {
  const { width } = useWindowDimensions()
  const [isVisible, setIsVisible] = useState(false)
  const animation = useRef<AnimateImage>(null)
  useEffect(() => {
    const start = () => setIsVisible(true)
    const stop = () => animation.current?.stopAnimation()
    EventBus.on('confetti:start', start)
    EventBus.on('confetti:stop', stop)
    return () => {
      EventBus.off('confetti:start', start)
      EventBus.off('confetti:stop', stop)
    }
  }, [])
  if (!isVisible) return null

  const sheet = { width: FRAMES_PER_SHEET * width, height: width * PROPORTION }
  return (
    <View pointerEvents="none" aria-hidden style={[StyleSheet.absoluteFill, styles.layer]}>
      <AnimateImage
        ref={animation}
        style={{ width, height: '100%' }}
        totalFrames={FRAMES}
        frameSize={width}
        framesPerSecond={FRAMES_PER_SECOND}
        frameOrder={AnimateImage.FRAME_ORDER.HORIZONTAL}
        onAnimationCompleteCallback={() => setIsVisible(false)}
      >
        {confettiSheets.map((source, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the strip never changes.
          <Image key={index} source={source} resizeMode="stretch" style={sheet} />
        ))}
      </AnimateImage>
    </View>
  )
}

const styles = StyleSheet.create({ layer: { overflow: 'hidden' } })
