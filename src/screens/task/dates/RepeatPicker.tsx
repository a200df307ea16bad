import { useTranslation } from '../../../i18n/useTranslation'
import { Picker } from '../../../ui/pickers/Picker'
import { type RepeatType, repeatLabels } from './repeatChoice'

const types = Object.keys(repeatLabels) as RepeatType[]

interface RepeatPickerProps {
  selectedValue: RepeatType
  onChange: (type: RepeatType) => void
}

export function RepeatPicker({ selectedValue, onChange }: RepeatPickerProps) {
  const { t } = useTranslation()
  return (
    <Picker
      label={t('Unit')}
      hasParentModal
      items={types.map((value) => ({ value, label: t(repeatLabels[value]) }))}
      selectedValue={selectedValue}
      onValueChange={onChange}
    />
  )
}
