import type { PaperModel } from '../../../models/maps/PaperModel'
import type { SectionSurroundings } from '../../../ui/documents/details/DetailsSection'

/** What each section of a mind map's settings gets. */
export interface SectionProps extends SectionSurroundings {
  paper: PaperModel
}
