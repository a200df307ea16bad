import type { ReactNode } from 'react'
import { Animated, Dimensions, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native'
import { AnimatedOverlay, type AnimatedOverlayProps } from './AnimatedOverlay'
import { MovingView } from './MovingView'
import { OverlayDialog } from './OverlayDialog'
import { OverlayPage } from './OverlayPage'

interface FullScreenOverlayModalProps extends AnimatedOverlayProps {
  /** Stands above the content, as a rule a top bar. */
  renderToolbar?: ((options: { onClose: () => void }) => ReactNode) | null
  /** For contents that scroll by themselves. */
  noScrollView?: boolean
  scrollViewProps?: ScrollViewProps
}

/** A page in the overlay host, which comes from the lower right corner and leaves downwards. */
export class FullScreenOverlayModal extends AnimatedOverlay<FullScreenOverlayModalProps> {
  static readonly defaultProps = {
    isVisible: false,
    onClose: null,
    renderToolbar: null,
    noScrollView: false,
    scrollViewProps: { keyboardShouldPersistTaps: 'handled' },
  } satisfies Partial<FullScreenOverlayModalProps>

  constructor(props: FullScreenOverlayModalProps) {
    super(props, 0)
  }

  override render() {
    if (!this.state.visible) return null
    const { renderToolbar, noScrollView, scrollViewProps, children } = this.props
    const opacity = this.animationProgress
    return (
      <OverlayDialog>
        <OverlayPage opacity={opacity}>
          {renderToolbar && (
            <Animated.View style={[styles.toolbar, { opacity }]}>
              {renderToolbar({ onClose: () => this.onClose() })}
            </Animated.View>
          )}
          <MovingView transform={this.getOffsets()} style={[styles.content, { opacity }]}>
            {noScrollView ? (
              children
            ) : (
              <ScrollView {...scrollViewProps} contentContainerStyle={styles.scrolled}>
                {children}
              </ScrollView>
            )}
          </MovingView>
        </OverlayPage>
      </OverlayDialog>
    )
  }

  private getOffsets() {
    const { width, height } = Dimensions.get('window')
    const from = (distance: number) =>
      this.animationProgress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] })
    return [{ translateY: from(height) }, { translateX: from(this.props.isVisible ? width : 0) }]
  }
}

const styles = StyleSheet.create({
  toolbar: { zIndex: 100 },
  content: { flex: 1, backgroundColor: 'white' },
  scrolled: { flexGrow: 1, alignItems: 'stretch', justifyContent: 'flex-start' },
})
