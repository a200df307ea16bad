import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import type { RichTextColour } from '../../text/richText/richTextColours'
import { BarButton } from './BarButton'
import { BarRow } from './BarRow'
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

/** What screen readers call the colours. */
const COLOUR_LABELS: Record<RichTextColour, TextKey> = {
  darkblue: 'Dark blue',
  blue: 'Blue',
  cyan: 'Cyan',
  green: 'Green',
  orange: 'Orange',
  brown: 'Brown',
  red: 'Red',
  pink: 'Pink',
  purple: 'Purple',
  white: 'White',
  grey: 'Gray',
  black: 'Black',
}

const styles = StyleSheet.create({
  rows: { width: '100%' },
  space: { width: 36 },
})
