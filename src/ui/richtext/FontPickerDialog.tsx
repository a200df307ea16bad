import { useRef, useState } from 'react'
import { type LayoutChangeEvent, ScrollView, StyleSheet } from 'react-native'
import { type Translation, withTranslation } from '../../i18n/useTranslation'
import { PureComponent } from '../base/PureComponent'
import { Dialog, type DialogProps } from '../kit/Dialog'
import { DialogActions } from '../kit/DialogActions'
import { Touchable } from '../kit/Touchable'
import { Text } from '../widgets/Text'
import { fontSizes, getFontSizeLabel } from './fontSizes'

interface FontPickerDialogProps extends Omit<DialogProps, 'isVisible' | 'children'> {
  fontSize: string
  isVisible?: boolean
  /** Not called when nothing was chosen. */
  onSave: (fontSize: string) => void
  onClose: () => void
}

class SizeDialog extends PureComponent<FontPickerDialogProps & Translation, { chosen?: string }> {
  override state: { chosen?: string } = {}

  private readonly select = (chosen: string) => this.setState({ chosen })

  private readonly save = () => {
    const { chosen } = this.state
    if (chosen) this.props.onSave(chosen)
    else this.props.onClose()
  }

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

interface FontSizePickerProps {
  /** The one that is chosen at first. */
  fontSize: string
  onSelectFontSize: (fontSize: string) => void
}

const HEIGHT = 220

/** The list of text sizes. */
function FontSizePicker({ fontSize, onSelectFontSize }: FontSizePickerProps) {
  const [chosen, setChosen] = useState(fontSize)
  const list = useRef<ScrollView>(null)
  const showFirst = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - (HEIGHT - layout.height) / 2, animated: false })
  const choose = (size: string) => {
    setChosen(size)
    onSelectFontSize(size)
  }
  return (
    <ScrollView
      ref={list}
      style={styles.list}
      contentContainerStyle={styles.rows}
      keyboardDismissMode="none"
      keyboardShouldPersistTaps="always"
    >
      {fontSizes.map((size) => (
        <Touchable
          key={size}
          isOn={size === chosen}
          onLayout={size === fontSize ? showFirst : undefined}
          onPress={() => choose(size)}
          style={styles.row}
        >
          <Text numberOfLines={2} style={[styles.label, size === chosen && styles.chosen]}>
            {getFontSizeLabel(size)}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { height: HEIGHT, flexGrow: 0, flexShrink: 1 },
  rows: { padding: 5 },
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: 5 },
  label: {
    fontSize: 16,
    color: '#3c3f43',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    overflow: 'hidden',
  },
  chosen: { backgroundColor: '#eee' },
})
