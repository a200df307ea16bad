import { emptyList } from '../../entities/defaults'

/** Null style values leave the choice to the style of the mind map. */
export const paperItemDefaults = {
  parentId: null,
  position: () => ({ x: 0, y: 0 }),
  relative: null,
  rotation: 0,
  scale: () => ({ x: 1, y: 1 }),
  width: 0,
  height: 0,
  zindex: 0,
  text: '',
  richText: '',
  textProperties: null,
  textColour: null,
  fillStartColour: null,
  fillEndColour: null,
  strokeColour: null,
  strokeWidth: 8,
  edgeStyle: null,
  edgeShape: null,
  edgeStartColour: null,
  edgeEndColour: null,
  arrowStartStyle: null,
  arrowEndStyle: null,
  nodeWidth: 'medium-w',
  nodeHeight: 'auto-h',
  listPosition: null,
  creationIndex: null,
  collapsed: false,
  collapsedUserIds: emptyList,
  linkedEntities: emptyList,
  sourceId: null,
  targetId: null,
  categoryMembers: emptyList,
  comments: emptyList,
  reactions: emptyList,
  attachments: emptyList,
  coverImage: null,
  description: null,
  tinymceNotes: null,
  userIdEditingTinymceNotes: null,
  importance: 1,
}

/** What each kind of item adds. */
const kindDefaults = { ...paperItemDefaults, boxShape: null }

export const ideaDefaults = {
  ...kindDefaults,
  type: 'mainidea',
  width: 130,
  height: 80,
  nodeHeight: 'medium-h',
}

export const nodeDefaults = {
  ...kindDefaults,
  type: 'node',
  width: 130,
  height: 42,
  controlPoints: null,
}

export const relationshipDefaults = {
  ...kindDefaults,
  type: 'relationship',
  edgeStyle: 'dashed',
  arrowStartStyle: 'dot',
  arrowEndStyle: 'arrow',
}

export const categoryDefaults = { ...kindDefaults, type: 'category', width: 130, height: 80 }
