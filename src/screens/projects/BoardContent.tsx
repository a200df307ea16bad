import type { RouteParams } from '../../app/routes/routeParams'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { FilterState } from '../../models/tasks/taskFilterState'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { ThemeRegistry } from '../../ui/theme/ThemeRegistry'
import { Completed } from '../archived/Completed'
import { ProjectCanvasScreen } from './canvas/ProjectCanvasScreen'
import { ProjectFeedScreen } from './history/ProjectFeedScreen'
import { ProjectUrgencyListsScreen } from './urgency/ProjectUrgencyListsScreen'
import { ProjectWorkflowScreen } from './workflow/ProjectWorkflowScreen'

interface BoardContentProps {
  navigation: ScreenNavigation
  params: RouteParams['Project']
  project: ProjectModel
  view: string
  filterState: FilterState
}

/** What a view of a board shows under its bars. */
export function BoardContent({
  navigation,
  params: { groupId },
  project,
  view,
  filterState,
}: BoardContentProps) {
  const entityManager = useEntityManager()
  const projectId = project.id
  const theme = ThemeRegistry.getThemeFromProjectId({ entityManager, projectId })
  const shared = { navigation, projectId, filterState }
  switch (view) {
    case 'CANVAS':
      return (
        <ProjectCanvasScreen
          navigation={navigation}
          project={project}
          filterState={filterState}
          theme={theme}
        />
      )
    case 'WORKFLOW':
      return <ProjectWorkflowScreen {...shared} groupId={groupId} theme={theme} />
    case 'URGENCY_LISTS':
      return <ProjectUrgencyListsScreen {...shared} />
    case 'COMPLETED_TASKS':
      return <Completed {...shared} />
    case 'FEED':
      return <ProjectFeedScreen navigation={navigation} projectId={projectId} />
    default:
      return null
  }
}
