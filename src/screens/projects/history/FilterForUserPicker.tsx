import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { FilterRow } from './FilterRow'
import { MemberPicker } from './MemberPicker'

interface FilterForUserPickerProps {
  selectedUserId: string
  onValueChange: (userId: string) => void
  showSpecialSelectors?: boolean
  project: ProjectModel
}

export function FilterForUserPicker({
  selectedUserId,
  onValueChange,
  ...picker
}: FilterForUserPickerProps) {
  const { t } = useTranslation()
  const label = t('for')
  return (
    <FilterRow label={label}>
      <MemberPicker
        {...picker}
        label={label}
        selectedValue={selectedUserId}
        onChange={onValueChange}
      />
    </FilterRow>
  )
}
