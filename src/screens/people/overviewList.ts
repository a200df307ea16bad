import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import type { LiveSection } from '../../ui/base/useLiveList'

export interface OverviewOptions {
  entityManager: EntityManager
  t: Translate
  searchText: string
  sortBy: 'recent' | 'alphabetical'
}

export type ListedChats = readonly LiveSection<DiscussionModel>[]

/**
 * The user's open chats that a search finds, the favourites first. They are a section of their own, so
 * that a list also hears of a change that moves no chat. Sections without chats are left out.
 */
export function listChats(options: OverviewOptions): ListedChats {
  const { entityManager, t, searchText, sortBy } = options
  const found = entityManager
    .getCollection('DISCUSSION')
    .filterByChatSidebarChats(entityManager)
    .filterByOpen(entityManager)
    .filterByNameOrMemberContaining(entityManager, searchText.trim())
  const ordered =
    sortBy === 'recent'
      ? found.orderByRecent(entityManager)
      : found.orderByDiscussionName(entityManager, t)
  const isFavourite = (chat: DiscussionModel) => chat.isFavourite(entityManager) === true
  return [
    { id: 'favourites', data: ordered.filter(isFavourite) },
    { id: 'all-discussions', data: ordered.filter((chat) => !isFavourite(chat)) },
  ].filter(({ data }) => data.length > 0)
}

/** The same chats as now, in the places where they were shown. Those that are new stand before them. */
export function keepPlaces(shown: ListedChats, now: ListedChats): ListedChats {
  const known = new Set(shown.flatMap(({ data }) => data))
  const listed = new Set(now.flatMap(({ data }) => data))
  if (known.size === listed.size && [...listed].every((chat) => known.has(chat))) return shown
  const pick = (sections: ListedChats, id: string) =>
    sections.find((each) => each.id === id)?.data ?? []
  return ['favourites', 'all-discussions']
    .map((id) => {
      const added = pick(now, id).filter((chat) => !known.has(chat))
      return { id, data: [...added, ...pick(shown, id).filter((chat) => listed.has(chat))] }
    })
    .filter(({ data }) => data.length > 0)
}
