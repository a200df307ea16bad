import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { NamedEntityPicker } from './NamedEntityPicker'
import type { TaskPickerProps } from './taskPickerProps'

interface TaskProjectPickerProps extends TaskPickerProps<string> {
  projects: readonly ProjectModel[]
}

/** Chooses the board of a task. */
export function TaskProjectPicker({ projects, ...picker }: TaskProjectPickerProps) {
  const { t } = useTranslation()
  return (
    <NamedEntityPicker
      {...picker}
      label={t('Task Board')}
      noneLabel={t('No Task Board')}
      entities={projects}
    />
  )
}
