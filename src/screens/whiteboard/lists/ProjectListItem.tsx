import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { DocumentRow } from '../../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'

interface ProjectListItemProps {
  whiteboard: ProjectBoardModel
  /** The view that lists it. */
  whiteboardType: DocumentView
  onPress: (whiteboardId: string) => void
}

/** A whiteboard in the list of them. */
export function ProjectListItem({ whiteboard, whiteboardType, onPress }: ProjectListItemProps) {
  return (
    <DocumentRow
      document={whiteboard}
      view={whiteboardType}
      onOpen={() => onPress(whiteboard.id)}
      settings={getEntityRoute('WhiteboardSettings', whiteboard.id)}
    />
  )
}
