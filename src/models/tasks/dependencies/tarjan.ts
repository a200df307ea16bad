export type GraphNode = {
  id: string
  successors: GraphNode[]
  /** When the search came to the node, and the earliest node that can be reached from it. */
  index?: number
  lowLink?: number
  isOnStack?: boolean
}

type Visited = GraphNode & { index: number; lowLink: number }

/**
 * Tarjan's strongly connected components, in the order in which they complete. The path is kept in a
 * list instead of nested calls, so that a chain of any length fits.
 */
export function tarjan(nodes: readonly GraphNode[]): GraphNode[][] {
  const components: GraphNode[][] = []
  const stack: GraphNode[] = []
  const path: { node: Visited; next: number }[] = []
  let counter = 0

  const enter = (node: GraphNode) => {
    const visited = Object.assign(node, { index: counter, lowLink: counter, isOnStack: true })
    counter += 1
    stack.push(visited)
    path.push({ node: visited, next: 0 })
  }

  const leave = (node: Visited) => {
    path.pop()
    const previous = path.at(-1)?.node
    if (previous) previous.lowLink = Math.min(previous.lowLink, node.lowLink)
    if (node.lowLink === node.index) components.push(takeComponent(stack, node))
  }

  for (const root of nodes) {
    if (root.index === undefined) enter(root)
    for (let step = path.at(-1); step; step = path.at(-1)) {
      const { node } = step
      const successor = node.successors[step.next]
      step.next += 1
      if (!successor) leave(node)
      else if (successor.index === undefined) enter(successor)
      else if (successor.isOnStack) node.lowLink = Math.min(node.lowLink, successor.index)
    }
  }
  return components
}

/** Takes the nodes down to this one off the stack, the last visited first. */
function takeComponent(stack: GraphNode[], last: GraphNode): GraphNode[] {
  const component = stack.splice(stack.lastIndexOf(last)).reverse()
  for (const node of component) node.isOnStack = false
  return component
}
