import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import { Touchable } from '../kit/Touchable'
import { getThemeColours, type PickerTheme } from './styleColours'

interface StylePickerItemProps {
  styleName: GroupStyle
  theme: PickerTheme
  selected?: boolean
  /** Without it the swatch is only drawn. */
  onChange?: ((styleName: GroupStyle) => void) | null
}

/** The colour of a category style, as a disc that can be chosen. */
export function StylePickerItem({
  styleName,
  theme,
  selected = false,
  onChange = null,
}: StylePickerItemProps) {
  const { t } = useTranslation()
  const colour = getThemeColours(theme, styleName).group.uiFill
  const disc = [styles.disc, { backgroundColor: colour }]
  return (
    <View style={[styles.ring, { backgroundColor: selected ? `${colour}66` : 'white' }]}>
      {onChange ? (
        <Touchable
          role="radio"
          aria-checked={selected}
          label={t('Color {{number}}', { number: styleName.replace('STYLE_', '') })}
          hitSlop={10}
          isBorderless
          onPress={() => onChange(styleName)}
          style={disc}
        />
      ) : (
        <View style={disc} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ring: { width: 36, height: 36, borderRadius: 18, padding: 6 },
  disc: { width: 24, height: 24, borderRadius: 12 },
})
