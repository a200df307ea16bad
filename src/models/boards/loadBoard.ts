import type { EntityManager } from '../../entities/EntityManager'

/** Fetches a task board with its categories and tasks. The device then holds them for good. */
export async function loadBoard(
  id: string,
  entityManager: EntityManager,
  signal: AbortSignal,
): Promise<void> {
  const options = { type: 'PROJECT', id, force: true, signal } as const
  const board = await entityManager.retrieveEntityAsync(options)
  entityManager.setProjectLoaded(board, true)
}
