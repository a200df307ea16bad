import { Store } from '../basics/disk/store'
import { log } from '../log'
import type { EntityManager } from './EntityManager'

/*
 * Which documents have had their whole content fetched. The mark on the model is what screens and
 * the sync core read; its copy in the store outlives a restart without a connection.
 */

type Callback = () => void

/** A document whose content is fetched when somebody opens it. */
export type LoadableModel = { readonly id: string; loaded?: boolean }

const LISTS = [
  { type: 'PROJECT_BOARD', key: 'loadedProjectBoardIds' },
  { type: 'PROJECT', key: 'loadedProjectIds' },
  { type: 'PAPER', key: 'loadedPaperIds' },
] as const

type ListKey = (typeof LISTS)[number]['key']

const DATES = 'loadedDiscussionDates'

/** After all data have been replaced: the store forgets the documents that aren't loaded any more. */
export function forgetOtherMarks(entityManager: EntityManager): void {
  for (const { type, key } of LISTS) {
    const isLoaded = (id: string) => {
      const model: LoadableModel | undefined = entityManager.getCollection(type).get(id)
      return model?.loaded === true
    }
    Store.change<string[]>(key, (ids) => (ids?.every(isLoaded) ? undefined : ids?.filter(isLoaded)))
  }
}

/** Marks the documents that an earlier session loaded. */
export function restoreLoadedMarks(entityManager: EntityManager, callback: Callback): void {
  const keys = LISTS.map(({ key }) => key)
  Store.getMulti(keys, (...values) => {
    LISTS.forEach(({ type, key }, index) => {
      const ids = values[index]
      log(`EM: loadEntitiesFromDatabase:${key}`, ids)
      if (!Array.isArray(ids)) return
      for (const id of ids) {
        const model: LoadableModel | undefined = entityManager.getCollection(type).get(id)
        if (model) model.loaded = true
      }
    })
    callback()
  })
}

export function setLoaded(
  key: ListKey,
  document: LoadableModel,
  persist: boolean,
  callback: Callback,
): void {
  document.loaded = true
  if (!persist) {
    callback()
    return
  }
  const add = (ids: string[] | null) =>
    ids?.includes(document.id) ? undefined : [...(ids ?? []), document.id]
  Store.change(key, add, callback)
}

/** The lists also tell which documents were opened last: those at their ends. */
export function noteOpened(id: string): void {
  for (const { key } of LISTS) {
    Store.change<string[]>(key, (ids) =>
      ids?.includes(id) && ids.at(-1) !== id
        ? [...ids.filter((each) => each !== id), id]
        : undefined,
    )
  }
}

export function setNotLoaded(key: ListKey, id: string): void {
  Store.change<string[]>(key, (ids) =>
    ids?.includes(id) ? ids.filter((each) => each !== id) : undefined,
  )
}

/** Keeps the first date of a chat; the model has the latest. */
export function storeDiscussionDate(id: string, date: string, callback: Callback): void {
  const add = (dates: Record<string, string> | null) =>
    dates && Object.hasOwn(dates, id) ? undefined : { ...dates, [id]: date }
  Store.change(DATES, add, callback)
}

export function forgetDiscussionDate(id: string): void {
  Store.change<Record<string, string>>(DATES, (dates) => {
    if (!dates || !Object.hasOwn(dates, id)) return undefined
    const { [id]: _removed, ...others } = dates
    return others
  })
}
