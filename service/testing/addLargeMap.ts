import type { Context } from '../context'
import { addMap, type BranchRow } from '../demo/createMap'
import { Demo } from '../demo/Demo'

const MAIN_BRANCHES = 10
const CHILDREN = 5

/** So many hang on each main branch beside the central idea. The outer ones have the rest. */
const FEW = 4

const isOuter = (main: number): boolean => [0, 4].includes(main % 5)

export const getLargeMapName = (count: number): string => `Map of ${count}`

/**
 * A mind map of the demo user with that many branches, at least ten, for tests and benchmarks of what
 * they cost. They are called "Idea 1" and so on, and the first ten hang on the central idea.
 */
export function addLargeMap(context: Context, count: number): void {
  let made = 0
  const nameNext = () => {
    made += 1
    return `Idea ${made}`
  }
  /** Spreads so many branches over a few, and over what hangs on those. */
  const grow = (total: number): BranchRow[] => {
    const texts = Array.from({ length: Math.min(CHILDREN, total) }, nameNext)
    const rest = total - texts.length
    return texts.map((text, at) => [text, grow(Math.floor((rest + at) / CHILDREN))])
  }
  const mains = Array.from({ length: MAIN_BRANCHES }, nameNext)
  const outer = mains.filter((_, at) => isOuter(at)).length
  const few = count > MAIN_BRANCHES ? FEW : 0
  const rest = count - MAIN_BRANCHES - (MAIN_BRANCHES - outer) * few
  // All sides weigh the same, so that the central idea has its neighbours beside it.
  const share = Math.floor(rest / outer)
  const getShare = (at: number) => (isOuter(at) ? share : few + (at === 2 ? rest % outer : 0))
  const name = getLargeMapName(count)
  addMap(new Demo(context, ''), {
    key: name,
    name,
    members: ['ellen', 'priya'],
    created: 1,
    themeId: 'box',
    branches: mains.map((text, at) => [text, grow(getShare(at))]),
  })
}
