import type { ProjectModel } from '../../models/boards/ProjectModel'
import { enumeration } from '../../models/enumeration'
import { Canvas } from '../../platform/canvas'

/** The views of a task board, as its address names them. Its details are a screen of their own. */
export const viewTypes = enumeration(
  'WORKFLOW',
  'URGENCY_LISTS',
  'COMPLETED_TASKS',
  'FEED',
  'CANVAS',
  'DETAILS',
)

export type BoardView = keyof typeof viewTypes

/** The canvas is drawn by the system's own view, which only iOS has. */
export const hasCanvas = Canvas !== null

/** The one that is asked for, else the one in which the board opens. */
export function chooseView(board: ProjectModel, asked: string | undefined): string {
  const view = asked ?? board.getDefaultView() ?? viewTypes.WORKFLOW
  // Other clients have views that aren't here, such as the timeline.
  const isMissing = !Object.hasOwn(viewTypes, view) || (view === viewTypes.CANVAS && !hasCanvas)
  return isMissing ? viewTypes.WORKFLOW : view
}
