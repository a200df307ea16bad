import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { RichTextColour } from '../../text/richText/richTextColours'
import { BarButton } from './BarButton'
import { BarRow } from './BarRow'
import { COLOUR_LABELS } from './colourLabels'
import { Swatch } from './Swatch'

interface ColourBarProps {
  stylesAtCursor: readonly string[]
  onToggle: (colour: string) => void
  onClose: () => void
}

const ROWS: readonly (readonly RichTextColour[])[] = [
  ['white', 'orange', 'pink', 'green'],
  ['grey', 'brown', 'purple', 'cyan'],
  ['black', 'red', 'darkblue', 'blue'],
]

/** The colours that text can have. */
export function ColourBar({ stylesAtCursor, onToggle, onClose }: ColourBarProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.rows}>
      {ROWS.map((colours, row) => (
        <BarRow key={colours[0]}>
          {row === 1 ? (
            <BarButton icon="arrow-left" label={t('Back')} onPress={onClose} size={36} />
          ) : (
            <View style={styles.space} />
          )}
          {colours.map((colour) => (
            <BarButton
              key={colour}
              icon={<Swatch colour={colour} />}
              label={t(COLOUR_LABELS[colour])}
              isActive={stylesAtCursor.includes(colour)}
              onPress={() => onToggle(colour)}
            />
          ))}
        </BarRow>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { width: '100%' },
  space: { width: 36 },
})
