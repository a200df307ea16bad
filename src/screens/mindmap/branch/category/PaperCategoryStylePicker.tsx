import { StyleSheet, View } from 'react-native'
import { chunk } from '../../../../basics/chunk'
import { useTranslation } from '../../../../i18n/useTranslation'
import { elevation } from '../../../../ui/kit/motion/elevation'
import { rowStyles } from '../../../../ui/kit/rowStyles'
import { Touchable } from '../../../../ui/kit/Touchable'
import { type CategoryStyle, categoryStyles, getCategoryStyleIndex } from './categoryStyles'

interface PaperCategoryStylePickerProps {
  value: CategoryStyle
  onChangeStyle: (style: CategoryStyle) => void
  disabled?: boolean
}

const ROWS = chunk(categoryStyles, 6)

/** Chooses the colours of a category. */
export function PaperCategoryStylePicker({
  value,
  onChangeStyle,
  disabled = false,
}: PaperCategoryStylePickerProps) {
  const { t } = useTranslation()
  const chosen = categoryStyles[getCategoryStyleIndex(value)]
  return (
    <View
      role="radiogroup"
      aria-label={t('Color')}
      style={[styles.area, disabled && rowStyles.disabled]}
    >
      {ROWS.map((row, place) => (
        <View key={row[0]?.stroke + String(place)} style={styles.row}>
          {row.map((style) => (
            <Swatch
              key={style.stroke}
              style={style}
              number={categoryStyles.indexOf(style) + 1}
              isChosen={style === chosen}
              disabled={disabled}
              onPress={onChangeStyle}
            />
          ))}
        </View>
      ))}
    </View>
  )
}

interface SwatchProps {
  style: CategoryStyle
  number: number
  isChosen: boolean
  disabled: boolean
  onPress: (style: CategoryStyle) => void
}

function Swatch({ style, number, isChosen, disabled, onPress }: SwatchProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.cell}>
      <Touchable
        role="radio"
        aria-checked={isChosen}
        label={t('Color {{number}}', { number })}
        disabled={disabled}
        hitSlop={isChosen ? 2 : 6}
        onPress={() => !isChosen && onPress(style)}
        style={[styles.frame, isChosen && styles.chosen, { borderColor: style.stroke }]}
      >
        <View style={[styles.fill, { backgroundColor: style.start }]} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { paddingVertical: 8 },
  row: { flexDirection: 'row' },
  cell: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: 32,
    height: 32,
    borderWidth: 2,
    borderRadius: 8,
    backgroundColor: '#fff',
    ...elevation(1),
  },
  chosen: { width: 40, height: 40, ...elevation(16) },
  fill: { flex: 1, borderRadius: 6 },
})
