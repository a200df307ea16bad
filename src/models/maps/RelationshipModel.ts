import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import { log } from '../../log'
import type { PaperItemAttributes } from './branchAttributes'
import { PaperItemModel } from './PaperItemModel'
import { relationshipDefaults } from './paperItemDefaults'

/** A line that joins two items of a mind map. */
export class RelationshipModel extends PaperItemModel {
  static override readonly defaultValues = relationshipDefaults

  // Promised to other programs. Nothing here calls what follows.

  getSourceId(): string | null {
    return this.get('sourceId')
  }

  getTargetId(): string | null {
    return this.get('targetId')
  }

  getSourceModel(entityManager: EntityManager): PaperItemModel | null {
    return this.getModelById(entityManager, this.getSourceId()) ?? null
  }

  getTargetModel(entityManager: EntityManager): PaperItemModel | null {
    return this.getModelById(entityManager, this.getTargetId()) ?? null
  }

  /** A line can only end at an item that is there. */
  validateId(entityManager: EntityManager, id: string | null | undefined): boolean {
    if (this.getModelById(entityManager, id ?? null)) return true
    log(id ? 'source/target id must be existing model' : 'source/target id cannot be null')
    return false
  }

  setSourceId(
    entityManager: EntityManager,
    id: string | null,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!this.validateId(entityManager, id)) return
    this.updateProperty(entityManager, 'sourceId', id, builder)
  }

  setTargetId(
    entityManager: EntityManager,
    id: string | null,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!this.validateId(entityManager, id)) return
    this.updateProperty(entityManager, 'targetId', id, builder)
  }
}
