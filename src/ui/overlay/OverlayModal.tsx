import { Animated, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { Backdrop } from '../kit/layers/Backdrop'
import { elevation } from '../kit/motion/elevation'
import { ALMOST_GONE, AnimatedOverlay, type AnimatedOverlayProps } from './AnimatedOverlay'
import { MovingView } from './MovingView'
import { OverlayDialog } from './OverlayDialog'

interface OverlayModalProps extends AnimatedOverlayProps {
  /** Of the box, which then stands in the middle. */
  maxWidth?: number | null
  scrollViewProps?: ScrollViewProps
}

/** A dialog in the overlay host, which grows out of the middle of the dimmed screen. */
export class OverlayModal extends AnimatedOverlay<OverlayModalProps> {
  static readonly defaultProps = {
    isVisible: false,
    onClose: null,
    maxWidth: null,
    scrollViewProps: { keyboardShouldPersistTaps: 'handled' },
  } satisfies Partial<OverlayModalProps>

  constructor(props: OverlayModalProps) {
    super(props, ALMOST_GONE)
  }

  override render() {
    if (!this.state.visible) return null
    const { maxWidth, scrollViewProps, children } = this.props
    const progress = this.animationProgress
    return (
      <OverlayDialog>
        <ScrollView {...scrollViewProps} contentContainerStyle={styles.scrolled}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: progress }]}>
            <Backdrop onPress={() => this.onClose()} />
          </Animated.View>
          <View pointerEvents="box-none" style={styles.place}>
            <MovingView
              transform={[{ scale: progress }]}
              style={[styles.box, maxWidth != null && { maxWidth }]}
            >
              <Animated.View style={{ opacity: progress }}>{children}</Animated.View>
            </MovingView>
          </View>
        </ScrollView>
      </OverlayDialog>
    )
  }
}

const styles = StyleSheet.create({
  scrolled: { flexGrow: 1, alignItems: 'stretch', justifyContent: 'center' },
  dim: { backgroundColor: 'rgba(0,0,0,0.68)' },
  place: { margin: 40, flexDirection: 'row', justifyContent: 'center' },
  box: {
    flex: 1,
    backgroundColor: 'white',
    borderRadius: 3,
    overflow: 'hidden',
    ...elevation(24),
  },
})
