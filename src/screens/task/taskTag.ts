import type { Translate } from '../../i18n/lookup'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TopBarTagProps } from '../../ui/topbar/TopBarTag'

/** What the top bar tells of a task's board. */
export function getTaskTag(project: ProjectModel | null, t: Translate): TopBarTagProps | null {
  const backgroundColor = '#fff'
  if (project?.isTypeTemplate())
    return { text: t('TEMPLATE'), backgroundColor, textColor: '#337ab7' }
  if (project?.isArchived()) return { text: t('ARCHIVED'), backgroundColor, textColor: '#f0ad4e' }
  return null
}
