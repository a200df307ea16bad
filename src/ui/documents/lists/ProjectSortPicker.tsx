import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { IconButton } from '../../kit/IconButton'
import { space } from '../../kit/tokens'
import { useIsWide } from '../../kit/window/useIsWide'
import type { PickerItem } from '../../pickers/Picker'
import { LabelledPicker } from './LabelledPicker'

interface ProjectSortPickerProps<Option> {
  items: readonly PickerItem<Option>[]
  selectedValue: Option
  onValueChange: (option: Option) => void
  sortDirection: string
  toggleSortDirection: () => void
}

/** What a list is sorted by, and from which end. */
export function ProjectSortPicker<Option>({
  sortDirection,
  toggleSortDirection,
  ...picker
}: ProjectSortPickerProps<Option>) {
  const { t } = useTranslation()
  return (
    <View style={[styles.row, useIsWide() ? styles.fixed : styles.wide]}>
      <View style={styles.picker}>
        <LabelledPicker label={t('Sort by')} {...picker} />
      </View>
      <IconButton
        icon={sortDirection === 'asc' ? 'sort-ascending' : 'sort-descending'}
        label={t('Reverse the order')}
        onPress={toggleSortDirection}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    minHeight: 56,
    paddingHorizontal: space.inside,
  },
  fixed: { width: 280 },
  wide: { flex: 1 },
  picker: { flex: 1 },
})
