import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { RICH_TEXT_COLOURS, type RichTextColour } from '../../text/richText/richTextColours'
import { Text } from '../widgets/Text'
import { BarButton, BarIconButton } from './BarButton'
import { BarRow } from './BarRow'
import { getFontSizeLabel } from './fontSizes'
import { Swatch } from './Swatch'

interface StyleBarProps {
  stylesAtCursor: readonly string[]
  fontSize: string
  onToggle: (name: string) => void
  onOpenSizes: () => void
  onOpenColours: () => void
  /** Left out where the text can't be aligned. */
  onOpenAlignment?: () => void
}

const isColour = (name: string): name is RichTextColour => Object.hasOwn(RICH_TEXT_COLOURS, name)

/** The bar that an input begins with. */
export function StyleBar({
  stylesAtCursor,
  fontSize,
  onToggle,
  onOpenSizes,
  onOpenColours,
  onOpenAlignment,
}: StyleBarProps) {
  const { t } = useTranslation()
  const toggle = (name: string) => ({
    isActive: stylesAtCursor.includes(name),
    onPress: () => onToggle(name),
  })
  const size = getFontSizeLabel(fontSize)
  const colour = stylesAtCursor.find(isColour) ?? 'white'
  return (
    <BarRow>
      {onOpenAlignment && (
        <BarButton icon="format-align-justify" label={t('Alignment')} onPress={onOpenAlignment} />
      )}
      <BarIconButton name="editor_options_bold" label={t('Bold')} {...toggle('bold')} />
      <BarIconButton name="editor_options_italics" label={t('Italic')} {...toggle('italic')} />
      <BarIconButton
        name="editor_options_underline"
        label={t('Underline')}
        {...toggle('underline')}
      />
      <BarButton
        icon={<Text style={styles.size}>{size}</Text>}
        label={t('Text size: {{size}}', { size })}
        onPress={onOpenSizes}
        style={styles.sizeButton}
      />
      <BarButton
        icon={<Swatch colour={colour} />}
        label={t('Text color')}
        onPress={onOpenColours}
      />
    </BarRow>
  )
}

const styles = StyleSheet.create({
  size: { color: '#3c3f43' },
  sizeButton: { width: 56 },
})
