import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Component } from '../base/Component'
import { FullScreenDialog } from '../kit/FullScreenDialog'
import { TopBarWrapper } from '../kit/TopBarWrapper'
import { BKTopBar } from '../topbar/BKTopBar'
import type { ModalSettings } from './ModalLayer'
import { renderActions } from './renderActions'

export interface FullScreenModalProps {
  isVisible: boolean
  /** The user wants to leave: the owner then hides the dialog. */
  onCloseModal: () => void
  modalProps?: Pick<ModalSettings, 'onBackButtonPress'> | null
  /** The dialog keeps clear of the status bar by itself. */
  ignoreSafeArea?: boolean
}

const styles = StyleSheet.create({
  modalBody: { flex: 1, backgroundColor: 'white' },
  modalContent: { flex: 1, flexDirection: 'column' },
  modalScrollContainer: { backgroundColor: 'white' },
})

/** The base of dialogs that take the whole screen, under a bar with their title. */
export abstract class FullScreenModal<
  Props extends FullScreenModalProps = FullScreenModalProps,
  State = object,
> extends Component<Props, State> {
  static readonly defaultProps = {
    modalProps: null,
    ignoreSafeArea: false,
  } satisfies Partial<FullScreenModalProps>
  static readonly styles = styles
  static readonly renderActions = renderActions

  title = ''

  abstract renderModalContent(): ReactNode

  abstract renderModalFooter(): ReactNode

  onCloseModal(): void {
    this.props.onCloseModal()
  }

  override render() {
    const { isVisible, modalProps } = this.props
    const close = () => this.onCloseModal()
    return (
      <FullScreenDialog
        isVisible={isVisible}
        onClose={modalProps?.onBackButtonPress ?? close}
        label={this.title}
        isScrollable={false}
        toolbar={this.renderToolbar(close)}
      >
        {isVisible && (
          <View style={styles.modalBody}>
            {this.renderModalContent()}
            {this.renderModalFooter()}
          </View>
        )}
      </FullScreenDialog>
    )
  }

  private renderToolbar(close: () => void): ReactNode {
    return (
      <TopBarWrapper elevation>
        <BKTopBar
          label={this.title}
          leftIcon="close"
          onPressLeftIcon={close}
          ignoreSafeArea={this.props.ignoreSafeArea}
          height={54}
        />
      </TopBarWrapper>
    )
  }
}
