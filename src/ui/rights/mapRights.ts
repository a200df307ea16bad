import type { PaperModel } from '../../models/maps/PaperModel'
import {
  type DocumentRight,
  type HasRight,
  hasRight,
  type MayEdit,
  mayEdit,
} from './documentRights'

/** What somebody may do with a mind map, as the service names it. */
type MapRight =
  | DocumentRight
  | 'paperItem/create'
  | 'update'
  | 'update/dark'
  | 'update/themeId'
  | 'update/publicPassword'

export const hasMapRight: HasRight<PaperModel, MapRight> = hasRight
export const mayEditMap: MayEdit<PaperModel, MapRight> = mayEdit
