import type { DiscussionCollection } from '../chats/DiscussionCollection'
import type { DiscussionModel } from '../chats/DiscussionModel'
import type { UserAttributes } from '../people/userAttributes'

/** What tells task boards, mind maps and whiteboards apart where they otherwise do the same. */
export type DocumentKind = {
  label: string
  /** Everything that counts as a template: the user's own and those of the service. */
  templateTypes: readonly string[]
  /** The first part of the names of all rights in the document. */
  permissionPrefix: string
  /** Whether a document without a palette always has the one that belongs to its id. */
  hasSeededPalette: boolean
  findChat(chats: DiscussionCollection, documentId: string): DiscussionModel | undefined
  /** Where the user keeps the order of their list, and how an entry there names its document. */
  placesAttribute: keyof UserAttributes
  idName: string
  /** Where the user keeps when they last opened each document. */
  openedAttribute: 'projectSettings2' | 'paperSettings2' | 'projectBoardSettings2'
}

const templateTypes = ['TEMPLATE', 'TOVRA_TEMPLATE']

export const documentKinds = {
  PROJECT: {
    label: 'Project',
    templateTypes,
    permissionPrefix: 'project',
    hasSeededPalette: true,
    findChat: (chats, id) => chats.getByProjectId(id),
    placesAttribute: 'projectSettings',
    idName: 'projectId',
    openedAttribute: 'projectSettings2',
  },
  PAPER: {
    label: 'Mind Map',
    templateTypes: [...templateTypes, 'TOVRA_ORGANIC_TEMPLATE', 'TOVRA_RADIAL_TEMPLATE'],
    permissionPrefix: 'paper',
    hasSeededPalette: false,
    findChat: (chats, id) => chats.getByPaperId(id),
    placesAttribute: 'paperSettings',
    idName: 'paperId',
    openedAttribute: 'paperSettings2',
  },
  PROJECT_BOARD: {
    label: 'Whiteboard',
    templateTypes,
    permissionPrefix: 'projectBoard',
    hasSeededPalette: true,
    findChat: (chats, id) => chats.getByProjectBoardId(id),
    placesAttribute: 'projectBoardSettings',
    idName: 'projectBoardId',
    openedAttribute: 'projectBoardSettings2',
  },
} as const satisfies Record<string, DocumentKind>

export type DocumentType = keyof typeof documentKinds
