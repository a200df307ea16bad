import type { GroupCollection } from '../../models/boards/GroupCollection'
import type { GroupModel } from '../../models/boards/GroupModel'

/** A category with its depth in the tree, from 1 on, or the entry for no category. */
export type GroupEntry =
  { group: GroupModel; level: number; id: string } | { group: null; level: 0; id: null }

/**
 * The tree of a board's categories as a list, each followed by its sub-categories. The excluded one is
 * left out with all that is below it.
 */
export function listGroupEntries(
  groups: GroupCollection,
  excludeGroupId: string | null,
): GroupEntry[] {
  const entries = new Map<string, GroupEntry>()
  const children = groups.orderByName().groupBy((group) => group.get('parentId') ?? '')
  const add = (group: GroupModel, level: number): void => {
    // Two devices can put two categories under each other.
    if (group.id === excludeGroupId || entries.has(group.id)) return
    entries.set(group.id, { group, level, id: group.id })
    for (const child of children.get(group.id) ?? []) add(child, level + 1)
  }
  // Sub-categories have positions too, but among those beside them.
  const placed = groups.filterByHasListPosition().orderByListPosition().models
  const isOutermost = (group: GroupModel) => !groups.get(group.get('parentId'))
  for (const group of [...placed.filter(isOutermost), ...placed]) {
    if (!groups.getParentIds(group).includes(excludeGroupId ?? '')) add(group, 1)
  }
  return [{ group: null, level: 0, id: null }, ...entries.values()]
}
