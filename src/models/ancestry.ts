/** A member of a tree whose links may be broken, or lead back in a loop. */
type Member = { readonly id: string; get(name: 'parentId'): string | null }

type Tree<M extends Member> = { get(id: string): M | undefined }

/** The ancestors that the collection holds, the nearest first. */
function getParents<M extends Member>(tree: Tree<M>, member: M): M[] {
  const parents: M[] = []
  const path = new Set([member.id])
  for (let id = member.get('parentId'); id && !path.has(id); ) {
    const parent = tree.get(id)
    if (!parent) break
    path.add(id)
    parents.push(parent)
    id = parent.get('parentId')
  }
  return parents
}

/** The ids of the held ancestors, the top-most first. */
export const getParentIds = <M extends Member>(tree: Tree<M>, member: M): string[] =>
  getParents(tree, member)
    .map(({ id }) => id)
    .reverse()

/** The top-most held ancestor, or the member itself when none is held. */
export const getTopmostParent = <M extends Member>(tree: Tree<M>, member: M): M =>
  getParents(tree, member).at(-1) ?? member
