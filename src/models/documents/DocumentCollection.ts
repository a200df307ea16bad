import type { EntityManager } from '../../entities/EntityManager'
import { getCurrentLanguage } from '../../i18n/I18nHelpers'
import { ChainableCollection } from '../ChainableCollection'
import { toTime } from '../dates/toTime'
import type { UserModel } from '../people/UserModel'
import type { DocumentModel } from './DocumentModel'
import type { DocumentKind } from './documentKinds'

type TimeAttribute = 'createdAt' | 'archivedAt' | 'lastUpdatedAt'

/** What the user keeps for a document whose place in the list they have chosen. */
type Place = { listPosition: number } & Record<string, unknown>

/**
 * The lists that task boards, mind maps and whiteboards have in common. Every filter and order
 * answers with a detached collection; an order leaves equals as the one before had them.
 */
export abstract class DocumentCollection<M extends DocumentModel> extends ChainableCollection<M> {
  protected abstract get kind(): DocumentKind

  // Filters

  filterByType(type: string): this {
    return this.filterByTypes([type])
  }

  filterByTypes(types: readonly string[]): this {
    return this.keep((document) => types.includes(document.get('type') ?? ''))
  }

  filterByArchived(archived: boolean): this {
    return this.keep((document) => document.isArchived() === archived)
  }

  filterByName(text: string): this {
    const wanted = text.toLowerCase()
    return this.keep((document) => document.get('name').toLowerCase().includes(wanted))
  }

  filterByOwnerUserId(userId: string): this {
    return this.keep((document) => document.get('ownerUserId') === userId)
  }

  filterByIsUserMember(userId: string): this {
    return this.keep((document) => Boolean(document.isUserMember(userId)))
  }

  filterByLastOpened(user: UserModel): this {
    const getOpenedAt = this.createOpenedAt(user)
    return this.keep((document) => Boolean(getOpenedAt(document)))
  }

  /** The service has its own templates in each language. */
  filterByLocaleOrNotTovraTemplate(language: string): this {
    return this.keep(
      (document) =>
        document.get('type') !== 'TOVRA_TEMPLATE' ||
        (document.get('language') || 'en') === language,
    )
  }

  /** Without the public documents of others that the user isn't a member of. */
  filterPublicByVisibility(userId: string): this {
    return this.keep(
      (document) =>
        !document.isPublic() ||
        document.get('ownerUserId') === userId ||
        Boolean(document.isUserMember(userId)),
    )
  }

  // Orders

  orderByName(): this {
    return this.derive(this.sortBy((document) => document.get('name').toLowerCase()))
  }

  /** Newest first. */
  orderByCreatedAt(): this {
    return this.orderByNewest('createdAt')
  }

  /** Oldest first; without a date a document counts as archived long ago. */
  orderByArchivedAt(): this {
    return this.derive(this.sortBy((document) => toTime(document.get('archivedAt')) || 0))
  }

  /** Newest first, those without a date last. */
  orderByLastUpdatedAt(): this {
    return this.orderByNewest('lastUpdatedAt')
  }

  /** The one that the user opened last comes first, those that they never opened last. */
  orderByLastOpened(user: UserModel): this {
    const getOpenedAt = this.createOpenedAt(user)
    return this.derive(this.sortBy((document) => -toTime(getOpenedAt(document))))
  }

  /** Documents of that type first. */
  orderByType(type: string): this {
    return this.derive(this.sortBy((document) => (document.get('type') === type ? 0 : 1)))
  }

  /** First the documents that the user has put in order, then the others as they joined them. */
  orderByListPosition(user: UserModel): this {
    const { placesAttribute, idName } = this.kind
    const places = (user.get(placesAttribute) ?? []) as readonly Place[]
    const placed = places
      .slice()
      .sort((a, b) => a.listPosition - b.listPosition)
      .flatMap((place) => this.get(place[idName] as string) ?? [])
    const joined = this.sortBy((document) => toTime(document.isUserMember(user.id)?.addedAt))
    return this.derive([...new Set([...placed, ...joined])])
  }

  // The lists of each kind, under its own names

  protected getActive(user: UserModel): this {
    return this.filterByArchived(false).filterByType('NORMAL').orderByListPosition(user)
  }

  protected getArchived(): this {
    return this.filterByArchived(true).filterByType('NORMAL').orderByArchivedAt()
  }

  protected getRecent(user: UserModel): this {
    return this.filterByLastOpened(user).filterByArchived(false).orderByLastOpened(user)
  }

  /** The service's templates first, by name as the user's own after them. */
  protected getTemplates(
    archived: boolean,
    { user }: EntityManager,
    types: readonly string[] | null | undefined,
  ): this {
    return this.filterByArchived(archived)
      .filterByTypes(types ?? this.kind.templateTypes)
      .filterByLocaleOrNotTovraTemplate(getCurrentLanguage())
      .filterPublicByVisibility(user?.id ?? '')
      .orderByName()
      .orderByType('TOVRA_TEMPLATE')
  }

  private orderByNewest(name: TimeAttribute): this {
    return this.derive(this.sortBy((document) => -toTime(document.get(name))))
  }

  private createOpenedAt(user: UserModel) {
    const settings = user.get(this.kind.openedAttribute)
    return ({ id }: M): string | undefined => settings?.[id]?.lastOpenedAt
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByNotIds(ids: readonly string[]): this {
    const unwanted = new Set(ids)
    return this.keep(({ id }) => !unwanted.has(id))
  }
}
