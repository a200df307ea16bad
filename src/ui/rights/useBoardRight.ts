import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityValue } from '../base/useEntityValue'
import { type BoardRight, hasBoardRight } from './boardRights'

/** Whether the user may do something with a task board; nothing without one. */
export const useBoardRight = (
  project: ProjectModel | null | undefined,
  right: BoardRight,
): boolean =>
  useEntityValue(project, 'change:permissions', () => !!project && hasBoardRight(project, right))
