import { Events } from '../../basics/events'
import { isSameList } from '../../basics/isSameList'
import type { EntityManager } from '../../entities/EntityManager'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { documentKinds } from '../../models/documents/documentKinds'
import { getRecentBoards } from './homeData'

const BOARD_EVENTS = ['add', 'remove', 'change:archived', 'change:type', 'change:parentBoardId']

/**
 * The boards that the user opened last, always up to date. Raises "change" when they are others or
 * in another order; what a card says of its board is the card's own matter.
 */
export class RecentBoardsData extends Events {
  value: readonly DocumentModel[]

  constructor(private readonly entityManager: EntityManager) {
    super()
    this.value = getRecentBoards(entityManager)
  }

  /** Returns what ends it. */
  listen(): () => void {
    const { user } = this.entityManager
    for (const type of ['PROJECT', 'PAPER', 'PROJECT_BOARD'] as const) {
      const boards = this.entityManager.getCollection(type)
      for (const event of BOARD_EVENTS) this.listenTo(boards, event, this.refreshRecentBoards)
      const { openedAttribute } = documentKinds[type]
      if (user) this.listenTo(user, `change:${openedAttribute}`, this.refreshRecentBoards)
    }
    return () => this.stopListening()
  }

  private refreshRecentBoards(): void {
    const boards = getRecentBoards(this.entityManager)
    if (isSameList(boards, this.value)) return
    this.value = boards
    this.trigger('change')
  }
}
