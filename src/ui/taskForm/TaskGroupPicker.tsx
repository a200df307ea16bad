import { useTranslation } from '../../i18n/useTranslation'
import type { GroupModel } from '../../models/boards/GroupModel'
import { MissingCategories } from '../pickers/MissingCategories'
import { NamedEntityPicker } from './NamedEntityPicker'
import type { TaskPickerProps } from './taskPickerProps'

interface TaskGroupPickerProps extends TaskPickerProps<string> {
  groups: readonly GroupModel[]
  /** Their board, if the device may lack some of them. */
  projectId?: string | null
}

/** Chooses the category of a task. */
export function TaskGroupPicker({ groups, projectId, ...picker }: TaskGroupPickerProps) {
  const { t } = useTranslation()
  return (
    <NamedEntityPicker
      {...picker}
      label={t('Category')}
      noneLabel={t('No category')}
      entities={groups}
      footer={projectId ? <MissingCategories projectId={projectId} /> : null}
    />
  )
}
