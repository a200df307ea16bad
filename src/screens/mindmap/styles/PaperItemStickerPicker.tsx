/*
 * Shows the stickers on offer in a grid and marks the present one. The options are names from
 * stickerDrawings, and a press passes the name to the caller. A sticker that isn't on offer has no
 * place in the list, so indexOf gives -1 and nothing is marked, just as with no sticker at all.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { ChoiceGrid } from './ChoiceGrid'
import { stickerDrawings } from './stickers/drawings'
import { Sticker } from './stickers/Sticker'

interface PaperItemStickerPickerProps {
  paperItemSticker: string | null
  onChangeSticker: (sticker: string) => void
  disabled?: boolean
}

/** The others are of older maps, which still show them. */
const OFFERED = Object.keys(stickerDrawings).filter((name) => name.startsWith('sticker_'))

/** Chooses a picture in place of the central idea's box. */
export function PaperItemStickerPicker({
  paperItemSticker,
  onChangeSticker,
  disabled,
}: PaperItemStickerPickerProps) {
  const { t } = useTranslation()
  return (
    <ChoiceGrid
      label={t('Sticker')}
      options={OFFERED}
      chosen={paperItemSticker ? OFFERED.indexOf(paperItemSticker) : -1}
      getLabel={(number) => t('Sticker {{number}}', { number })}
      draw={(name, isChosen) => (
        <View style={[styles.cell, isChosen && styles.chosen]}>
          <Sticker name={name} />
        </View>
      )}
      onChoose={onChangeSticker}
      disabled={disabled}
    />
  )
}

/**
 * The transparent border holds the place of the blue one, so a sticker doesn't move when it is
 * chosen.
 */
const styles = StyleSheet.create({
  cell: {
    aspectRatio: 52 / 35,
    padding: 6,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  chosen: { borderColor: '#169AFF' },
})
