import type { EntityManager } from '../../entities/EntityManager'
import type { PaperItemModel } from './PaperItemModel'

/** Maps show no words at the line that joins two branches: it goes by what it joins. */
export function getConnectionName(line: PaperItemModel, entityManager: EntityManager): string {
  const items = entityManager.getCollection('PAPER_ITEM')
  return [line.get('sourceId'), line.get('targetId')]
    .map((id) => items.get(id)?.getText().replaceAll('\n', ' ') ?? '')
    .join(' → ')
}
