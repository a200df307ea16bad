import type { EntityAttributes } from './BaseModel'

/**
 * Categories with each parent before its children. Those whose parent is neither in the list nor
 * held are left out: nothing could show them.
 */
export function orderGroupEntities(
  list: readonly EntityAttributes[],
  isHeld: (id: string) => boolean = () => false,
): EntityAttributes[] {
  const listed = new Set(list.map(({ _id }) => _id))
  const roots: EntityAttributes[] = []
  const children = new Map<unknown, EntityAttributes[]>()
  for (const group of list) {
    const parentId = group.parentId as string | null | undefined
    const siblings = children.get(parentId)
    if (!parentId || (!listed.has(parentId) && isHeld(parentId))) roots.push(group)
    else if (siblings) siblings.push(group)
    else children.set(parentId, [group])
  }
  const ordered: EntityAttributes[] = []
  const next = roots.reverse()
  for (let group = next.pop(); group; group = next.pop()) {
    ordered.push(group)
    for (const child of (children.get(group._id) ?? []).reverse()) next.push(child)
  }
  return ordered
}
