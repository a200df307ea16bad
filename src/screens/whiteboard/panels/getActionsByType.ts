import type { TextKey } from '../../../i18n/tables'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import type { SvgIconName } from '../../../ui/icons/SvgIcon'
import type { ActionType } from '../canvas/WhiteboardContext'

export type ItemAction = Exclude<ActionType, 'CLOSE'>

interface ActionLook {
  iconName: SvgIconName
  label: TextKey
}

export const actionLooks: Readonly<Record<ItemAction, ActionLook>> = {
  LIKE: { iconName: 'wb-like', label: 'Like' },
  STYLE: { iconName: 'wb-styles', label: 'Style' },
  EDIT: { iconName: 'wb-text', label: 'Edit' },
  OPEN: { iconName: 'wb-public', label: 'Open' },
  LINKED: { iconName: 'wb-public', label: 'Open' },
  DOWNLOAD: { iconName: 'wb-download', label: 'Download' },
  NOTES: { iconName: 'wb-notes', label: 'Notes' },
  CHAT: { iconName: 'wb-chat', label: 'Comments' },
  PIN: { iconName: 'wb-pin', label: 'Pin' },
  LOCK: { iconName: 'wb-lock', label: 'Lock' },
  DELETE: { iconName: 'wb-delete', label: 'Delete' },
}

const OF_ALL: readonly ItemAction[] = ['NOTES', 'CHAT', 'PIN', 'LOCK', 'DELETE']

const ofCards: readonly ItemAction[] = ['LIKE', 'LINKED', 'EDIT']
const ofFiles: readonly ItemAction[] = ['LIKE', 'DOWNLOAD']
const ofTexts: readonly ItemAction[] = ['LIKE', 'EDIT']

const ofOthers: readonly ItemAction[] = ['LIKE', 'STYLE', 'EDIT']

const ofTypes: Readonly<Record<ProjectBoardItemType, readonly ItemAction[]>> = {
  link: ['LIKE', 'OPEN'],
  paper: ofCards,
  project: ofCards,
  project_board: ofCards,
  image: ofFiles,
  attachment: ofFiles,
  text: ofTexts,
  flowchart: ofTexts,
  annotation: ['LIKE'],
  note: ofOthers,
  list: ofOthers,
  list_item: ofOthers,
  section: ofOthers,
  shape: ofOthers,
  arrow: ofOthers,
  sketch: ofOthers,
  document: ofOthers,
}

/** What can be done with an item, in the order of its buttons. */
export const getActionsByType = (type: ProjectBoardItemType, isGroup: boolean): ItemAction[] => [
  // Newer clients may make kinds that are unknown here.
  ...(isGroup ? ofTexts : (ofTypes[type] ?? ofOthers)),
  ...OF_ALL,
]
