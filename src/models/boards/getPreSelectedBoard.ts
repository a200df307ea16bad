import type { EntityManager } from '../../entities/EntityManager'
import { getUserSetting } from '../people/userSettings'
import type { ProjectModel } from './ProjectModel'

/** Where a new task goes at first: the board that the user chose last time, else their first one. */
export function getPreSelectedBoard(entityManager: EntityManager): ProjectModel | undefined {
  const { user } = entityManager
  if (!user) return undefined
  const boards = entityManager.getCollection('PROJECT').getActiveProjects(user)
  return boards.get(getUserSetting(user, 'preSelectedProject')) ?? boards.models[0]
}
