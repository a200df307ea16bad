import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { MemberPicker } from './MemberPicker'
import { SentenceRow } from './SentenceRow'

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
    <SentenceRow
      label={label}
      renderPicker={(ref) => (
        <MemberPicker
          {...picker}
          ref={ref}
          label={label}
          selectedValue={selectedUserId}
          onChange={onValueChange}
        />
      )}
    />
  )
}
