import { createRef, PureComponent, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { moveView } from './moveView'

const FRAME_ORDER = { HORIZONTAL: 'HORIZONTAL', VERTICAL: 'VERTICAL' } as const

export interface AnimateImageProps {
  /** The pictures of the strip, in its direction. */
  children: ReactNode
  /** How much of the strip belongs to one frame. */
  frameSize: number
  totalFrames: number
  framesPerSecond: number
  frameOrder?: keyof typeof FRAME_ORDER
  /** How long the first frame stays, in milliseconds. */
  initialDelay?: number
  repeat?: boolean
  /** At the end, at each stop, and once more when the view closes. */
  onAnimationCompleteCallback?: (flag: boolean) => void
  /** Of the window that one frame shows through. */
  style?: StyleProp<ViewStyle>
}

/** Plays a strip of frames from its end to its beginning, then hides it. */
export class AnimateImage extends PureComponent<AnimateImageProps, { animating: boolean }> {
  static readonly FRAME_ORDER = FRAME_ORDER

  override state = { animating: true }
  private readonly strip = createRef<View>()
  private run: { start?: number } | null = null

  override componentDidMount(): void {
    this.startAnimation()
  }

  override componentWillUnmount(): void {
    this.stopAnimation()
  }

  startAnimation(): void {
    if (this.run) return
    const run: { start?: number } = {}
    const inputs = this.props
    const step = (now: number) => {
      if (this.run !== run) return
      run.start ??= now
      const frame = findFrame(inputs, now - run.start)
      this.showFrame(inputs, frame)
      if (!inputs.repeat && frame >= inputs.totalFrames - 1) this.stopAnimation()
      else requestAnimationFrame(step)
    }
    this.run = run
    this.setState({ animating: true }, () => requestAnimationFrame(step))
  }

  stopAnimation(flag = false): void {
    this.run = null
    this.setState({ animating: false })
    this.props.onAnimationCompleteCallback?.(flag)
  }

  private showFrame({ frameOrder, frameSize, totalFrames }: AnimateImageProps, frame: number) {
    const offset = -(totalFrames - 1 - (frame % totalFrames)) * frameSize
    if (frameOrder === 'HORIZONTAL') moveView(this.strip.current, offset, 0)
    if (frameOrder === 'VERTICAL') moveView(this.strip.current, 0, offset)
  }

  override render() {
    if (!this.state.animating) return null
    const { children, frameOrder, frameSize, totalFrames, style } = this.props
    const length = frameSize * totalFrames
    return (
      <View aria-hidden style={style}>
        <View
          ref={this.strip}
          style={[
            styles.strip,
            frameOrder === 'HORIZONTAL' && { width: length, flexDirection: 'row' },
            frameOrder === 'VERTICAL' && { height: length },
          ]}
        >
          {children}
        </View>
      </View>
    )
  }
}

function findFrame({ framesPerSecond, initialDelay = 0 }: AnimateImageProps, time: number): number {
  return Math.max(0, Math.floor((framesPerSecond * (time - initialDelay)) / 1000))
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
})
