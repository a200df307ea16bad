import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { space } from '../../kit/tokens'
import { useIsWide } from '../../kit/window/useIsWide'
import type { PickerItem } from '../../pickers/Picker'
import { LabelledPicker } from './LabelledPicker'

interface ProjectTypePickerProps<Type> {
  items: readonly PickerItem<Type>[]
  selectedValue: Type
  onValueChange: (type: Type) => void
}

/** Which documents are listed. */
export function ProjectTypePicker<Type>(props: ProjectTypePickerProps<Type>) {
  const { t } = useTranslation()
  return (
    <View style={[styles.picker, { width: useIsWide() ? 200 : '40%' }]}>
      <LabelledPicker label={t('Show')} {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { paddingStart: space.edge },
})
