import type { GestureResponderEvent } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { DocumentRow } from '../../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'

interface TaskBoardListItemProps {
  project: ProjectModel
  /** The view that lists it. */
  projectsType: DocumentView
  onPress: (projectId: string) => void
  /** Lifts the row by its handle. */
  onLongPress?: (event: GestureResponderEvent) => void
  showDraggable?: boolean
}

/** A task board in the list of them. */
export function TaskBoardListItem({
  project,
  projectsType,
  onPress,
  onLongPress,
  showDraggable = false,
}: TaskBoardListItemProps) {
  return (
    <DocumentRow
      document={project}
      view={projectsType}
      onOpen={() => onPress(project.id)}
      settings={getEntityRoute('ProjectDetails', project.id)}
      onDrag={showDraggable ? onLongPress : undefined}
    />
  )
}
