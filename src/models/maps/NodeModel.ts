import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { Point } from '../attributeTypes'
import type { PaperItemAttributes, StyleKey } from './branchAttributes'
import { CASCADING_PROPERTIES, cascadeStyleProperty, propagateStyling } from './branchCascade'
import { type BranchLayoutRecord, createSyncPatch } from './branchLayoutRecord'
import { PaperItemModel } from './PaperItemModel'
import { nodeDefaults } from './paperItemDefaults'

/** A branch, or an idea that has no place in the tree yet. */
export class NodeModel extends PaperItemModel {
  static readonly CASCADING_PROPERTIES = CASCADING_PROPERTIES

  static override readonly defaultValues = nodeDefaults

  getControlPoints(): Point[] {
    return this.get('controlPoints') ?? []
  }

  setControlPoints(
    entityManager: EntityManager,
    points: Point[],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!Array.isArray(points) || points.length === 0) return
    this.updateProperty(entityManager, 'controlPoints', points, builder)
  }

  override cascadeStyleProperty(
    entityManager: EntityManager,
    key: StyleKey,
    value: unknown,
    clearOwn = true,
  ): void {
    cascadeStyleProperty(this, entityManager, { key, value, clearOwn })
  }

  override propagateStyling(entityManager: EntityManager): void {
    propagateStyling(this, entityManager)
  }

  // Promised to other programs. Nothing here calls what follows.

  isBoxbranch(): boolean {
    return this.hasBox()
  }

  createSyncPatch(): BranchLayoutRecord | null {
    return createSyncPatch(this)
  }
}
