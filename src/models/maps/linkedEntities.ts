import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import { log } from '../../log'
import { edit } from '../itemEdits'
import type { PaperItemAttributes } from './branchAttributes'
import { type LinkedEntity, LinkedEntityTypes } from './branchAttributes'
import type { PaperItemModel } from './PaperItemModel'

function isLinkable({ entityType }: LinkedEntity): boolean {
  if (Object.hasOwn(LinkedEntityTypes, entityType ?? '')) return true
  log('type must be valid LinkedEntityTypes')
  return false
}

const isLinked = (item: PaperItemModel, { entityId, entityType }: LinkedEntity): boolean =>
  item.getLinkedEntityIdsByType(entityType).includes(entityId)

export function addLinkedEntity(
  item: PaperItemModel,
  entityManager: EntityManager,
  link: LinkedEntity,
  builder?: PatchBuilder<PaperItemAttributes>,
): void {
  if (!isLinkable(link) || isLinked(item, link)) return
  edit(item, entityManager, builder, (patches) => patches.add('linkedEntities', link))
}

export function removeLinkedEntity(
  item: PaperItemModel,
  entityManager: EntityManager,
  link: LinkedEntity,
  builder?: PatchBuilder<PaperItemAttributes>,
): void {
  if (!isLinkable(link) || !isLinked(item, link)) return
  edit(item, entityManager, builder, (patches) => patches.removeByObject('linkedEntities', link))
}
