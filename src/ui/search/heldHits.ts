import type { EntityManager } from '../../entities/EntityManager'
import { byCreatedAt } from '../../models/dates/byCreatedAt'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { getSearchTermsFromQuery } from '../../text/matches'
import type { SearchType } from './SearchSession'

/** What the device itself finds: all that has one of the words in its name, newest first. */
export function findHeldHits(
  searchType: SearchType,
  query: string,
  entityManager: EntityManager,
): string[] {
  const words = getSearchTermsFromQuery(query)
  const hits: readonly (TaskModel | PaperItemModel)[] =
    searchType === 'TASK'
      ? entityManager.getCollection('TASK').filterByKeywords(words, 'OR', false).models
      : findBranches(words, entityManager)
  return [...hits].sort((a, b) => byCreatedAt(b, a)).map(({ id }) => id)
}

function findBranches(words: readonly string[], entityManager: EntityManager): PaperItemModel[] {
  return entityManager.getCollection('PAPER_ITEM').filter((item) => {
    const text = item.getText().toLowerCase()
    return (
      words.some((word) => text.includes(word)) &&
      (item.isNode() || item.isMainIdea()) &&
      item.canViewInCaptureMode(entityManager)
    )
  })
}
