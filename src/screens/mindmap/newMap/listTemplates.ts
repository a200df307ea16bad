import type { EntityManager } from '../../../entities/EntityManager'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { LiveSection } from '../../../ui/base/useLiveList'

/** The templates that a new mind map can begin with: the service's own, then those of people. */
export function listTemplates(entityManager: EntityManager): readonly LiveSection<PaperModel>[] {
  const papers = entityManager.getCollection('PAPER')
  const list = (...types: string[]) => papers.getTemplatePapers(entityManager, types).models
  return [
    { id: 'service', data: list('TOVRA_TEMPLATE', 'TOVRA_ORGANIC_TEMPLATE') },
    { id: 'people', data: list('TEMPLATE') },
  ]
}
