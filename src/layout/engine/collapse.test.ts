import { startEngine } from '../testing/startEngine'

const branch = (parentId: string, y = 0) =>
  ({ parentId, relative: { x: 200, y }, width: 130, height: 42, boxShape: 'rounded' }) as const

const tree = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 80 },
  branch: branch('idea', -60),
  child: branch('branch'),
  leaf: branch('child'),
  other: branch('idea', 60),
  link: { type: 'relationship', sourceId: 'leaf', targetId: 'other' },
} as const

async function start(branchAttributes: object = {}, paper?: object) {
  const items = { ...tree, branch: { ...tree.branch, ...branchAttributes } }
  const { client, engine } = await startEngine(items, paper)
  const heard: string[] = []
  const names = ['collapse', 'showRelationship', 'requestDeselection', 'maybeUpdateCollapsedState']
  for (const id of Object.keys(tree)) {
    for (const name of names) client.get(id).on(name, () => heard.push(`${id} ${name}`))
  }
  engine.performLayout()
  /** What the items were told since the last call. */
  const takeHeard = () => heard.splice(0)
  const getVisible = () =>
    engine.findNodesByRect({ x: -9999, y: -9999, w: 19999, h: 19999 }).map(({ id }) => id)
  return { client, engine, takeHeard, getVisible }
}

test('what hangs on a folded branch is out of the map until it is unfolded', async () => {
  const { client, engine, takeHeard, getVisible } = await start({ collapsed: true })
  expect(getVisible()).toEqual(['idea', 'branch', 'other'])
  expect([engine.isCollapsed('branch'), client.get('leaf').collapsed]).toEqual([true, true])
  expect(engine.lookupNode(null, 'branch')?.hasIndicators).toBe(true)
  expect([engine.lookupNode(null, 'leaf'), engine.lookupNode(null, 'leaf', true)?.id]).toEqual([
    null,
    'leaf',
  ])
  expect(takeHeard()).toEqual([
    'branch collapse',
    'child requestDeselection',
    'leaf requestDeselection',
    'idea maybeUpdateCollapsedState',
  ])
  client.get('branch').set('collapsed', false)
  engine.performLayout()
  expect([getVisible().length, client.get('leaf').collapsed]).toEqual([5, false])
  expect(takeHeard()).toEqual(['idea maybeUpdateCollapsedState', 'link showRelationship'])
})

test('a branch can be folded at once, and comes back as it was', async () => {
  const { client, engine, getVisible } = await start({}, { themeId: 'organic', layoutType: 'NONE' })
  const places = () => ['child', 'leaf'].map((id) => client.get(id).absX)
  const before = places()
  expect([engine.collapse('leaf'), engine.expand('branch')]).toEqual([false, false])
  expect(engine.collapse('child', false)).toBe(true)
  expect([getVisible().length, engine.collapse('branch')]).toEqual([5, true])
  expect([getVisible(), client.get('child').collapsed]).toEqual([['idea', 'branch', 'other'], true])
  engine.applyCollapsed()
  expect([engine.expand('branch'), places()]).toEqual([true, before])
  expect([client.get('child').collapsed, client.get('leaf').collapsed]).toEqual([false, true])
  expect(client.takeSent()).toEqual([])
})

test('a map that folds by itself has a list of its own, which layouts leave alone', async () => {
  const { client, engine, getVisible } = await start({ collapsed: true })
  engine.setAutoCollapse(true)
  engine.performLayout()
  expect([getVisible().length, engine.isCollapsed('branch')]).toEqual([5, false])
  engine.collapse('child')
  engine.performLayout()
  expect([client.get('child').autoCollapsed, getVisible()]).toEqual([
    true,
    ['idea', 'branch', 'child', 'other'],
  ])
  engine.setAutoCollapse(false)
  expect([engine.isCollapsed('branch'), client.get('child').autoCollapsed]).toEqual([true, false])
})
