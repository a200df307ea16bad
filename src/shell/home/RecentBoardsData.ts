import { Events } from '../../app/events'
import type { EntityManager } from '../../entities/EntityManager'
import type { Board } from '../../ui/boards/types'
import { getRecentBoards } from './homeData'

const BOARD_EVENTS = ['add', 'remove', 'change:archived', 'change:type', 'change:parentBoardId']
const USER_EVENTS = [
  'change:projectSettings2',
  'change:paperSettings2',
  'change:projectBoardSettings2',
]

/**
 * The boards that the user opened last, always up to date. Raises "change" when they are others or
 * in another order; what a card says of its board is the card's own matter.
 */
export class RecentBoardsData extends Events {
  value: readonly Board[]

  constructor(private readonly entityManager: EntityManager) {
    super()
    this.value = getRecentBoards(entityManager)
  }

  /** Returns what ends it. */
  listen(): () => void {
    const { entityManager } = this
    for (const type of ['PROJECT', 'PAPER', 'PROJECT_BOARD'] as const) {
      const boards = entityManager.getCollection(type)
      for (const event of BOARD_EVENTS) this.listenTo(boards, event, this.refreshRecentBoards)
    }
    const { user } = entityManager
    if (user) for (const event of USER_EVENTS) this.listenTo(user, event, this.refreshRecentBoards)
    return () => this.stopListening()
  }

  private refreshRecentBoards(): void {
    const boards = getRecentBoards(this.entityManager)
    const { value } = this
    if (boards.length === value.length && boards.every((each, i) => each === value[i])) return
    this.value = boards
    this.trigger('change')
  }
}
