import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import type { SectionSurroundings } from '../../../ui/documents/details/DetailsSection'

/** What each section of a whiteboard's settings gets. */
export interface SectionProps extends SectionSurroundings {
  board: ProjectBoardModel
}
