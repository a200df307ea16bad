import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import type { TabAction } from '../../ui/widgets/BarTab'
import { Tabs } from '../../ui/widgets/Tabs'
import { type BoardView, hasCanvas } from './boardViews'

interface ProjectTabsProps {
  navigation: ScreenNavigation
  project: ProjectModel
  view: string
}

/** Switches between the views of a board. Templates have no past. */
export function ProjectTabs({ navigation, project, view }: ProjectTabsProps) {
  const { t } = useTranslation()
  const tab = (key: BoardView, label: string, icon: TabAction['icon']): TabAction => ({
    key,
    label,
    icon,
    action: () => navigation.setParams({ view: key }),
  })
  const isTemplate = project.isTypeTemplate()
  return (
    <Tabs
      height={66}
      currentAction={view}
      actions={[
        ...(hasCanvas ? [tab('CANVAS', t('CANVAS'), 'visual_view')] : []),
        tab('WORKFLOW', t('Workflow'), 'column_view'),
        tab('URGENCY_LISTS', t('Urgency'), 'list'),
        ...(isTemplate
          ? []
          : [
              tab('COMPLETED_TASKS', t('Archived'), 'feed_task_complete'),
              tab('FEED', t('History'), 'task_activity'),
            ]),
      ]}
    />
  )
}
