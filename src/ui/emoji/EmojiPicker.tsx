import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Layer } from '../kit/layers/Layer'
import { useKeyboard } from '../kit/window/useKeyboard'
import type { PickedEmoji } from './emojiSet'
import { PickerPanel } from './PickerPanel'
import { type PickerSettings, pickerSettings } from './pickerSettings'

interface EmojiPickerProps extends Partial<PickerSettings> {
  visible?: boolean
  onSelect: (emoji: PickedEmoji) => void
  /** The user leaves without a choice. */
  onPressClose: () => void
}

/** A dialog that offers all emoji. Its owner closes it, also after a choice. */
export function EmojiPicker({
  visible = false,
  onSelect,
  onPressClose,
  ...settings
}: EmojiPickerProps) {
  const { t } = useTranslation()
  const keyboard = useKeyboard()
  return (
    <Layer isVisible={visible} onClose={onPressClose} label={t('Emoji')}>
      <View pointerEvents="box-none" style={[styles.place, { paddingBottom: keyboard.height }]}>
        <PickerPanel
          {...pickerSettings}
          {...settings}
          onSelect={onSelect}
          onPressClose={onPressClose}
        />
      </View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
