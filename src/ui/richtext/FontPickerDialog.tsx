import { type Translation, withTranslation } from '../../i18n/useTranslation'
import { PureComponent } from '../base/PureComponent'
import { Dialog, type DialogProps } from '../kit/Dialog'
import { DialogActions } from '../kit/DialogActions'
import { FontSizePicker } from './FontSizePicker'

interface FontPickerDialogProps extends Omit<DialogProps, 'isVisible' | 'children'> {
  fontSize: string
  isVisible?: boolean
  onSave: (fontSize: string) => void
  onClose: () => void
}

class SizeDialog extends PureComponent<FontPickerDialogProps & Translation, { fontSize: string }> {
  override state = { fontSize: this.props.fontSize }

  private readonly select = (fontSize: string) => this.setState({ fontSize })

  private readonly save = () => this.props.onSave(this.state.fontSize)

  override render() {
    const { t, i18n: _, fontSize, isVisible = false, onSave, onClose, ...rest } = this.props
    return (
      <Dialog label={t('Text size')} {...rest} isVisible={isVisible} onClose={onClose}>
        <FontSizePicker fontSize={fontSize} onSelectFontSize={this.select} />
        <DialogActions
          hasDivider
          actions={[
            { id: 'cancel', label: t('CANCEL'), onPress: onClose, align: 'right' },
            { id: 'ok', label: t('OK'), onPress: this.save, align: 'right' },
          ]}
        />
      </Dialog>
    )
  }
}

/** Asks for a text size. */
export const FontPickerDialog = withTranslation(SizeDialog)
