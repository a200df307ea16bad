import { startEngine } from '../testing/startEngine'
import { findStep, takeStep } from './stepBranch'
import type { LayoutNode } from './types'

const items = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 100 },
  a: { parentId: 'idea', relative: { x: 500, y: -200 } },
  b: { parentId: 'idea', relative: { x: 500, y: 0 } },
  c: { parentId: 'idea', relative: { x: 480, y: 200 } },
  left: { parentId: 'idea', relative: { x: -500, y: 100 } },
} as const

test.each([
  ['box', 'FULL'],
  ['organic', 'PARTIAL'],
  ['organic', 'NONE'],
  ['box', 'NONE'],
])(
  'a branch goes past its neighbour on its side, and no farther: %s, %s',
  async (themeId, layoutType) => {
    const { client, engine } = await startEngine(items, { themeId, layoutType })
    engine.performLayout()
    const getNode = (id: string) => engine.lookupNode(null, id) as LayoutNode
    const step = (id: string, isUp: boolean) => {
      const found = findStep(engine, getNode(id), isUp)
      if (found) takeStep(engine, found)
      engine.performLayout()
      return found && `${found.row}/${found.count}`
    }
    const getOrder = () =>
      ['a', 'b', 'c'].sort((one, other) => getNode(one).y - getNode(other).y).join('')
    expect([step('a', false), getOrder()]).toEqual(['2/3', 'bac'])
    expect([step('a', false), getOrder()]).toEqual(['3/3', 'bca'])
    expect([step('a', false), step('left', true), step('idea', true)]).toEqual([null, null, null])
    expect([step('c', true), getOrder()]).toEqual(['1/3', 'cba'])
    await client.written()
  },
)
