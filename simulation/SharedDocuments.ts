import type { EntityManager } from '../src/entities/EntityManager'
import type { SimulatedClient } from './SimulatedClient'

export type DocumentType = 'PROJECT' | 'PAPER' | 'PROJECT_BOARD'

export const DOCUMENT_TYPES: DocumentType[] = ['PROJECT', 'PAPER', 'PROJECT_BOARD']

const INVITATIONS = {
  PROJECT: { messageType: 'ADD_PROJECT_MEMBERS', key: 'projectId' },
  PAPER: { messageType: 'ADD_PAPER_MEMBERS', key: 'paperId' },
  PROJECT_BOARD: { messageType: 'ADD_PROJECT_BOARD_MEMBERS', key: 'projectBoardId' },
} as const

/** Tasks that depend on others move with them. */
const MORE = { PROJECT: { autoUpdateDependantTaskDates: true }, PAPER: {}, PROJECT_BOARD: {} }

/** What the clients work on: a board, a map and a whiteboard for all, and others that come and go. */
export class SharedDocuments {
  readonly lasting = { PROJECT: '', PAPER: '', PROJECT_BOARD: '' }

  /** Their members come, go and change their rights, until somebody deletes the document. */
  readonly passing = { PROJECT: '', PAPER: '', PROJECT_BOARD: '' }

  constructor(readonly guest: string) {}

  /** Makes all of them; `owner` invites the guest. */
  create(owner: SimulatedClient): void {
    for (const type of DOCUMENT_TYPES) {
      this.lasting[type] = this.createOne(owner, type)
      this.replace(owner, type)
    }
  }

  /** Makes a new one of those that come and go. */
  replace(owner: SimulatedClient, type: DocumentType): void {
    this.passing[type] = this.createOne(owner, type)
  }

  getIds(type: DocumentType): string[] {
    return [this.lasting[type], this.passing[type]]
  }

  invite(owner: SimulatedClient, type: DocumentType, id: string, permissionGroup: string): void {
    const { messageType, key } = INVITATIONS[type]
    const person = { _id: owner.newId(), userId: null, email: this.guest, fullname: this.guest }
    const data = { [key]: id, members: [{ ...person, permissionGroup }] }
    owner.entityManager?.queueCustomMessage({ messageType, data })
  }

  private createOne(owner: SimulatedClient, type: DocumentType): string {
    const { entityManager } = owner
    const userId = entityManager?.user?.id
    if (!entityManager || !userId) throw new Error('The owner is not signed in')
    const createdAt = owner.app.ServerTime.timestamp()
    const members = [{ _id: owner.newId(), userId, permissionGroup: 'ADMIN', addedAt: createdAt }]
    const stamps = { createdBy: userId, lastUpdatedBy: userId, createdAt, lastUpdatedAt: createdAt }
    const own = { ...stamps, ownerUserId: userId, members }
    const attributes = { ...own, type: 'NORMAL', name: 'Shared' }
    const permissions = owner.app.getDefaultPermissions(entityManager.user, type, attributes)
    const { id } = entityManager.addEntity({
      entityType: type,
      attributes: { ...attributes, ...MORE[type], permissions },
    })
    fill[type](entityManager, id)
    this.invite(owner, type, id, 'DEFAULT')
    return id
  }
}

type Fill = (entityManager: EntityManager, id: string) => void

/** A central idea with three branches, and a category around them. */
const fillMap: Fill = (entityManager, paperId) => {
  const add = (type: string, values: object) => {
    const attributes = { type, paperId, createdBy: entityManager.user?.id, text: 'Shared' }
    return entityManager.addEntity({
      entityType: 'PAPER_ITEM',
      attributes: { ...attributes, ...values },
    }).id
  }
  const parentId = add('mainidea', {})
  const branches = [1, 2, 3].map((place) => add('node', { parentId, listPosition: 1024 * place }))
  add('category', { categoryMembers: branches })
}

const fillBoard: Fill = (entityManager, projectId) => {
  for (const name of ['Ideas', 'Doing', 'Done']) {
    const attributes = { name, projectId, createdBy: entityManager.user?.id }
    entityManager.addEntity({ entityType: 'GROUP', attributes })
  }
}

const fillWhiteboard: Fill = (entityManager, projectBoardId) => {
  for (const x of [0, 300]) {
    const note = { type: 'note', parentId: null, position: { x, y: 0 }, reactions: [] }
    const attributes = { ...note, projectBoardId, createdBy: entityManager.user?.id }
    entityManager.addEntity({ entityType: 'PROJECT_BOARD_ITEM', attributes })
  }
}

const fill: Record<DocumentType, Fill> = {
  PROJECT: fillBoard,
  PAPER: fillMap,
  PROJECT_BOARD: fillWhiteboard,
}
