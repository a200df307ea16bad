import { useTranslation } from '../../i18n/useTranslation'
import type { GroupModel } from '../../models/boards/GroupModel'
import { NamedEntityPicker } from './NamedEntityPicker'
import type { TaskPickerProps } from './taskPickerProps'

interface TaskGroupPickerProps extends TaskPickerProps<string> {
  groups: readonly GroupModel[]
}

/** Chooses the category of a task. */
export function TaskGroupPicker({ groups, ...picker }: TaskGroupPickerProps) {
  const { t } = useTranslation()
  return (
    <NamedEntityPicker
      {...picker}
      label={t('Category')}
      noneLabel={t('No category')}
      entities={groups}
    />
  )
}
