import { StyleSheet, View } from 'react-native'
import { chunk } from '../../../basics/chunk'
import { useTranslation } from '../../../i18n/useTranslation'
import type { GroupStyle } from '../../../models/boards/groupAttributes'
import { StylePickerItem } from '../../../ui/pickers/StylePickerItem'
import type { PickerTheme } from '../../../ui/pickers/styleColours'
import { allStyles } from './groupForm'

interface StylePickerProps {
  theme: PickerTheme
  selectedStyle: GroupStyle
  onChange?: ((style: GroupStyle) => void) | null
}

const ROWS = chunk(allStyles, 6)

/** Chooses the colour of a category. */
export const StylePicker = Object.assign(
  ({ theme, selectedStyle, onChange = null }: StylePickerProps) => {
    const { t } = useTranslation()
    return (
      <View role="radiogroup" aria-label={t('Color')}>
        {ROWS.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((style) => (
              <StylePickerItem
                key={style}
                styleName={style}
                theme={theme}
                selected={style === selectedStyle}
                onChange={onChange}
              />
            ))}
          </View>
        ))}
      </View>
    )
  },
  { allStyles },
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
})
