import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'
import type { ProjectModel } from '../boards/ProjectModel'
import type { PaperModel } from '../maps/PaperModel'
import type { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardModel } from './ProjectBoardModel'
import type { ProjectBoardItemType } from './whiteboardItemAttributes'

type Kinds = ReadonlySet<ProjectBoardItemType>

const FriendlyNames: Readonly<Record<ProjectBoardItemType, TextKey | null>> = {
  project: 'Task Board',
  paper: 'Mind Map',
  project_board: 'Whiteboard',
  list: 'List',
  list_item: 'List Item',
  text: 'Text',
  note: 'Note',
  image: 'Image',
  attachment: 'Attachment',
  annotation: 'Annotation',
  shape: 'Shape',
  flowchart: 'Flowchart',
  section: 'Section',
  arrow: 'Arrow',
  link: 'Link',
  sketch: null,
  document: 'Document',
}

const SELECTABLE: Kinds = new Set([
  'section',
  'image',
  'text',
  'note',
  'list',
  'attachment',
  'link',
  'annotation',
  'shape',
  'sketch',
])

const WITHOUT_TEXT: Kinds = new Set(['attachment', 'image', 'link', 'arrow', 'annotation'])

const RESIZABLE: Kinds = new Set(['link', 'section', 'text', 'list'])

/** Their collections have a fixed size. */
const RESIZABLE_ALONE: Kinds = new Set(['image', 'note'])

const DOCUMENTS: Partial<Record<ProjectBoardItemType, 'PROJECT' | 'PAPER' | 'PROJECT_BOARD'>> = {
  project: 'PROJECT',
  paper: 'PAPER',
  project_board: 'PROJECT_BOARD',
}

/** Nothing for a sketch, which has no name. */
export function getFriendlyTypeName(type: ProjectBoardItemType, t: Translate): string | undefined {
  if (!Object.hasOwn(FriendlyNames, type)) {
    throw new Error(`No friendly name defined for type=${type}`)
  }
  const name = FriendlyNames[type]
  return name ? t(name) : undefined
}

/** As above for any item: newer clients may make kinds that have no name here, and aren't drawn. */
export const findKindName = (item: ProjectBoardItemModel, t: Translate): string | undefined =>
  Object.hasOwn(FriendlyNames, item.getType()) ? item.getFriendlyTypeName(t) : undefined

export const isSelectable = (item: ProjectBoardItemModel): boolean => SELECTABLE.has(item.getType())

export const isTextEditable = (item: ProjectBoardItemModel): boolean =>
  item.isGroup() || !WITHOUT_TEXT.has(item.getType())

export function isDimensionsEditable(item: ProjectBoardItemModel): boolean {
  if (item.isLocked()) return false
  const type = item.getType()
  return RESIZABLE.has(type) || (RESIZABLE_ALONE.has(type) && !item.isGroup())
}

/** It is drawn as high as what it holds, and always as wide as the others. */
export const isFileCollection = (item: ProjectBoardItemModel): boolean =>
  item.isGroup() && (item.getType() === 'attachment' || item.getType() === 'link')

/** The document that a card stands for; null for an item that is no card. */
export function getReferencedEntity(
  item: ProjectBoardItemModel,
  entityManager: EntityManager,
): ProjectModel | PaperModel | ProjectBoardModel | null | undefined {
  const id = item.getReferencedEntityId()
  const type = DOCUMENTS[item.getType()]
  return id && type ? entityManager.getCollection(type).get(id) : null
}
