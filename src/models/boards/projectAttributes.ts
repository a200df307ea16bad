import { flag, id, oneOf, optional, orNull, type RecordOf } from '../../basics/kinds'
import { documentFields } from '../documents/documentAttributes'
import { enumeration } from '../enumeration'
import { DefaultViews } from './projectViews'

export const Types = enumeration('INBOX', 'NORMAL', 'TEMPLATE', 'TOVRA_TEMPLATE')

export const projectFields = {
  ...documentFields,
  type: oneOf(Types),
  defaultView: orNull(oneOf(DefaultViews)),
  autoUpdateDependantTaskDates: optional(flag),
  allowWorkflowSubCategories: optional(flag),
  /** The document that the board belongs to, such as a mind map. */
  parentBoardId: optional(id),
  templateProjectId: optional(id),
}

export type ProjectAttributes = RecordOf<typeof projectFields>
