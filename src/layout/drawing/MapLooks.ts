import type { EntityManager } from '../../entities/EntityManager'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { LayoutNode, Size } from '../engine/types'
import type { BranchLook, PillLook } from './types'

interface Options {
  entityManager: EntityManager
  paper: PaperModel
  /** Null until the picture is known. */
  getPictureSize: (url: string) => Size | null
}

/** Works out how the branches of a map look, and keeps that as long as it is right. */
export class MapLooks {
  constructor(protected readonly options: Options) {}

  get(node: LayoutNode): BranchLook {
    return { id: node.id }
  }

  /** The signs below a branch; the bar of an active one shows some of them in its own way. */
  getPills(_node: LayoutNode, _isActive: boolean): PillLook[] {
    return []
  }

  /** Gives the items the sizes that their classes name, or their texts and pictures need. */
  measure(_nodes: readonly LayoutNode[]): void {}
}
