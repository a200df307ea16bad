import { colour, flag, id, oneOf, optional, orNull, type RecordOf, text } from '../../basics/kinds'
import { documentFields } from '../documents/documentAttributes'
import { enumeration } from '../enumeration'

export const Types = enumeration('NORMAL', 'TEMPLATE', 'TOVRA_TEMPLATE')

export const whiteboardFields = {
  ...documentFields,
  type: optional(oneOf(Types)),
  description: orNull(text),
  boardFontFamily: orNull(text),
  defaultProjectId: orNull(id),
  backgroundColor: optional(colour),
  voting: optional(flag),
}

export type ProjectBoardAttributes = RecordOf<typeof whiteboardFields>
