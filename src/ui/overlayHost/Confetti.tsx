import { useEffect, useRef, useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { EventBus } from '../../basics/eventBus'
import { AnimateImage } from '../animation/AnimateImage'

/** The strip of the confetti, three frames a sheet. `scripts/drawConfetti.ts` draws it. */
const confettiSheets: readonly ImageSourcePropType[] = [
  require('../../../assets/confetti/confetti-sprite-63-408x900-00-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-01-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-02-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-03-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-04-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-05-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-06-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-07-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-08-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-09-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-10-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-11-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-12-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-13-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-14-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-15-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-16-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-17-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-18-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-19-00.png'),
  require('../../../assets/confetti/confetti-sprite-63-408x900-20-00.png'),
]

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
