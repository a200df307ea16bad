import { i18n } from '../../i18n/i18n'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { Navigation } from '../../ui/kit/navigation'
import { Toast } from '../../ui/widgets/Toast'

/** Leads whoever looks at a board that has gone home, and tells them why. */
export function leaveGoneBoard(project: ProjectModel, navigation: Pick<Navigation, 'reset'>): void {
  const { t } = i18n
  navigation.reset([{ routeName: 'Home' }])
  Toast.show(
    project.isTypeTemplate() ? t('The template was deleted!') : t('The Task Board was deleted!'),
  )
}
