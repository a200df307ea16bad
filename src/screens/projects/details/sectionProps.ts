import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { SectionSurroundings } from '../../../ui/documents/details/DetailsSection'

/** What each section of a board's settings gets. */
export interface SectionProps extends SectionSurroundings {
  project: ProjectModel
}
