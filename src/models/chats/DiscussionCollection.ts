import { BaseCollection } from '../../entities/BaseCollection'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { byCreatedAt } from '../dates/byCreatedAt'
import { toTime } from '../dates/toTime'
import type { UserModel } from '../people/UserModel'
import { DiscussionModel } from './DiscussionModel'
import { generateDiscussionUuid } from './DiscussionUuid'
import { getOtherContact, getOtherMember } from './discussionMembers'
import { getLastInteractedAt } from './discussionState'

export class DiscussionCollection extends BaseCollection<DiscussionModel> {
  static override readonly model = DiscussionModel

  /** The chat that is on the screen. */
  activeDiscussionId: string | null = null

  getByProjectBoardId(id: string): DiscussionModel | undefined {
    return this.find((discussion) => discussion.isOpenEntityChat('PROJECT_BOARD', id))
  }

  getByProjectId(id: string): DiscussionModel | undefined {
    return this.find((discussion) => discussion.isOpenEntityChat('PROJECT', id))
  }

  getByPaperId(id: string): DiscussionModel | undefined {
    return this.find((discussion) => discussion.isOpenEntityChat('PAPER', id))
  }

  /** The direct chat with a person, or without one the chat in which the user keeps notes. */
  getOneToOneByUserId({ user }: EntityManager, userId?: string): DiscussionModel | undefined {
    return user ? this.get(generateDiscussionUuid([user.id, userId ?? user.id])) : undefined
  }

  filterByOpen(entityManager: EntityManager): this {
    return this.keep((discussion) => discussion.isOpen(entityManager))
  }

  filterByType(type: string | null): this {
    return this.filterByTypes(type === null ? [] : [type])
  }

  filterByTypes(types: readonly string[]): this {
    const wanted = new Set<string | null>(types)
    return this.keep((discussion) => wanted.has(discussion.get('type')))
  }

  /** Without the chat in which the user keeps notes. */
  filterByChatSidebarChats(entityManager: EntityManager): this {
    return this.keep((discussion) => {
      if (!discussion.isDirectDiscussion()) return discussion.isChatSidebarChat()
      const other = getOtherMember(discussion, entityManager)
      return other !== undefined && other !== entityManager.user
    })
  }

  filterByNameOrMemberContaining(
    entityManager: EntityManager,
    text: string,
    selectedUsers?: readonly UserModel[],
  ): this {
    return this.keep((discussion) =>
      discussion.nameOrMemberContains(entityManager, text, selectedUsers),
    )
  }

  /** Drops the direct chats with people whom the user has hidden or blocked, or who are no contacts. */
  filterByNotHiddenOrBlocked(entityManager: EntityManager): this {
    return this.keep((discussion) => {
      if (!discussion.isDirectDiscussion()) return true
      const contact = getOtherContact(discussion, entityManager)
      return (
        contact !== undefined && !contact.hidden && contact.blockedBy !== entityManager.user?.id
      )
    })
  }

  /** Oldest first. Unlike the other results, this one goes on following its chats. */
  orderByCreatedAt(): DiscussionCollection {
    return new DiscussionCollection(this.models.slice().sort(byCreatedAt))
  }

  orderByDiscussionName(entityManager: EntityManager, t: Translate): this {
    // The marks around Hebrew and Arabic names aren’t letters.
    const getKey = (discussion: DiscussionModel) =>
      discussion.getDiscussionName(entityManager, t).name.replaceAll('\u200e', '').toLowerCase()
    return this.derive(this.sortBy(getKey))
  }

  /** The latest interaction first, then the chats that the user had nothing to do with yet. */
  orderByRecent(entityManager: EntityManager): this {
    const getKey = (discussion: DiscussionModel) =>
      -toTime(getLastInteractedAt(discussion, entityManager))
    return this.derive(this.sortBy(getKey))
  }

  // Promised to other programs. Nothing here calls what follows.

  setActiveDiscussionId(id: string | null): void {
    this.activeDiscussionId = id
  }

  getActiveDiscussionId(): string | null {
    return this.activeDiscussionId
  }

  getUnreadCount(entityManager: EntityManager): number {
    return this.filter((discussion) => discussion.hasUnreadMessages(entityManager)).length
  }

  filterByProjectBoardIds(ids: readonly string[]): this {
    return this.filterByParentIds('PROJECT_BOARD', ids)
  }

  filterByProjectIds(ids: readonly string[]): this {
    return this.filterByParentIds('PROJECT', ids)
  }

  filterByPaperIds(ids: readonly string[]): this {
    return this.filterByParentIds('PAPER', ids)
  }

  /** Without the chat in which the user keeps notes. */
  filterByGroupOrDirectToOtherUser(entityManager: EntityManager): this {
    return this.filterByTypes(['MULTI_USER', 'ONE_TO_ONE']).filterByChatSidebarChats(entityManager)
  }

  /** Newest first. Unlike the other results, this one goes on following its chats. */
  orderByCreatedAtDesc(): DiscussionCollection {
    return new DiscussionCollection(this.models.slice().sort((a, b) => byCreatedAt(b, a)))
  }

  orderByFavourite(entityManager: EntityManager): this {
    return this.derive(this.sortBy((discussion) => Number(!discussion.isFavourite(entityManager))))
  }

  /** The chat of a document first. */
  orderByOpenEntity(type: string, parentId: string): this {
    const getKey = (discussion: DiscussionModel) =>
      Number(!discussion.isOpenEntityChat(type, parentId))
    return this.derive(this.sortBy(getKey))
  }

  private filterByParentIds(type: string, ids: readonly string[]): this {
    const wanted = new Set<string | null>(ids)
    return this.keep(
      (discussion) => discussion.get('type') === type && wanted.has(discussion.get('parentId')),
    )
  }
}
