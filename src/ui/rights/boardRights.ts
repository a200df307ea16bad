import type { ProjectModel } from '../../models/boards/ProjectModel'
import {
  type DocumentRight,
  type HasRight,
  hasRight,
  type MayEdit,
  mayEdit,
} from './documentRights'

/** What somebody may do with a task board, as the service names it. */
export type BoardRight =
  | DocumentRight
  | 'update/allowWorkflowSubCategories'
  | 'importTemplateIntoProject'
  | 'task/create'
  | 'task/update/followers/add'
  | 'group/create'
  | 'group/update/name'
  | 'group/update/archived'

export const hasBoardRight: HasRight<ProjectModel, BoardRight> = hasRight
export const mayEditBoard: MayEdit<ProjectModel, BoardRight> = mayEdit
