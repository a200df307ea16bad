import type { StyleKey, StyleValues } from '../../models/maps/branchAttributes'

/** What a map style decides for the items of its map. */
export type StyleProperty = Exclude<StyleKey, 'strokeWidth'>

/**
 * The values of one property. Where a list has several values, they go round by the index of the
 * main branch that the item is, or belongs to.
 */
export type PropertyList<Value> = {
  /** By the item's depth. Without an entry the nearest one above the item serves. */
  readonly [depth: number]: readonly Value[]
  readonly mainBranch?: readonly Value[]
  /** For items without children. */
  readonly leaf?: readonly Value[]
  /** From depth 1 on, going round by the depth itself. */
  readonly byDepth?: readonly Value[]
  /** The parent's value of another property. */
  readonly inheritFrom?: readonly StyleProperty[]
  /** From depth 2 on an item looks as its parent does, the parent's own values included. */
  readonly adopt?: true
}

export type StyleValue = NonNullable<StyleValues[StyleProperty]>

export type Colours = PropertyList<string>
