import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { AnimateImage } from '../animation/AnimateImage'
import { burstSheets } from './congratsPictures'

interface ConfettiBurstProps {
  /** Of the button that it rises from. */
  size: { width: number; height: number }
  onAnimationComplete: () => void
}

const FRAMES = 25
const FRAMES_PER_SECOND = 25
const FRAMES_PER_SHEET = FRAMES / burstSheets.length
/** Height against width of a frame. */
const PROPORTION = 99 / 356

/** Confetti over a button, once. Who wants less motion sees none of it, for the same time. */
export function ConfettiBurst({ size, onAnimationComplete }: ConfettiBurstProps) {
  return useReducedMotion() ? (
    <Pause onEnd={onAnimationComplete} />
  ) : (
    <Strip size={size} onAnimationComplete={onAnimationComplete} />
  )
}

function Strip({ size: { width, height }, onAnimationComplete }: ConfettiBurstProps) {
  const frameSize = PROPORTION * width
  const sheet = { width, height: FRAMES_PER_SHEET * frameSize }
  return (
    <View
      pointerEvents="none"
      style={[styles.layer, { width, height: frameSize, top: -height / 2 }]}
    >
      <AnimateImage
        style={StyleSheet.absoluteFill}
        totalFrames={FRAMES}
        frameSize={frameSize}
        framesPerSecond={FRAMES_PER_SECOND}
        frameOrder={AnimateImage.FRAME_ORDER.VERTICAL}
        onAnimationCompleteCallback={onAnimationComplete}
      >
        {burstSheets.map((source, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the strip never changes.
          <Image key={index} source={source} resizeMode="stretch" style={sheet} />
        ))}
      </AnimateImage>
    </View>
  )
}

function Pause({ onEnd }: { onEnd: () => void }) {
  useEffect(() => {
    const timer = setTimeout(onEnd, (FRAMES / FRAMES_PER_SECOND) * 1000)
    return () => clearTimeout(timer)
  }, [onEnd])
  return null
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', overflow: 'hidden' },
})
