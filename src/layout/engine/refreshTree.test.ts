import { Chance } from '../../../simulation/Chance'
import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { startEngine } from '../testing/startEngine'
import { LayoutManager } from './LayoutManager'
import { getShownNodes } from './layoutTree'
import type { LayoutNode } from './types'

type Change = Partial<PaperItemAttributes>

const MAPS = [
  { themeId: 'organic', layoutType: 'PARTIAL' },
  { themeId: 'organic_v2', layoutType: null },
  { themeId: 'freehand', layoutType: 'NONE' },
  { themeId: 'box', layoutType: 'FULL' },
  { themeId: 'direction', layoutType: 'FULL' },
  { themeId: 'radial', layoutType: 'NONE' },
  { themeId: 'line', layoutType: 'PARTIAL' },
] as const

const BRANCHES = 30

const idea = { type: 'mainidea', relative: { x: 500, y: 500 }, width: 200, height: 80 } as const

/** A map that somebody edits by chance, with the engine that keeps what it can of each layout. */
class EditedMap {
  private count = 0
  private readonly removed: PaperItemModel[] = []

  private constructor(
    private readonly chance: Chance,
    private readonly given: Awaited<ReturnType<typeof startEngine>>,
  ) {}

  static async open(seed: number): Promise<EditedMap> {
    const chance = new Chance(seed)
    const map = new EditedMap(chance, await startEngine({ idea }, { ...chance.pick(MAPS) }))
    for (let i = 0; i < BRANCHES; i += 1) map.add()
    map.items.on('remove', (branch: PaperItemModel) => map.removed.push(branch))
    return map
  }

  private get items() {
    return this.given.client.entityManager.getCollection('PAPER_ITEM')
  }

  private get branches(): readonly PaperItemModel[] {
    return this.items.filterByType('node').models
  }

  private place(): { x: number; y: number } {
    return { x: this.chance.below(900) - 450, y: this.chance.below(300) - 150 }
  }

  private add(): void {
    const { chance, given, branches } = this
    this.count += 1
    given.client.hold('PAPER_ITEM', {
      _id: `b${this.count}`,
      type: 'node',
      paperId: 'map',
      parentId: chance.happens(0.3) ? 'idea' : (chance.pick([...branches])?.id ?? 'idea'),
      relative: this.place(),
      listPosition: chance.below(20) * 512,
      text: 'word '.repeat(chance.below(12)),
      boxShape: chance.pick(['rounded', 'none', null]),
      collapsed: chance.happens(0.05),
      width: 130 + chance.below(100),
      height: chance.pick([42, 94.08, 57]),
    })
  }

  private getChange(): Change {
    const { chance } = this
    const reaction = { emoji: 'a', addedBy: 'me', addedAt: '' }
    const link = {
      entityType: 'PAPER_ITEM',
      entityId: chance.pick([...this.branches])?.id,
    } as const
    return chance.pick<() => Change>([
      () => ({ relative: this.place() }),
      () => ({ relative: this.place() }),
      () => ({ text: 'word '.repeat(chance.below(12)) }),
      () => ({ height: 20 + chance.below(200) }),
      () => ({ parentId: chance.pick([...this.branches]).id }),
      () => ({ parentId: 'idea' }),
      () => ({ collapsed: chance.happens(0.3) }),
      () => ({ listPosition: chance.below(20) * 512 }),
      () => ({ reactions: chance.happens(0.5) ? [reaction] : [] }),
      () => ({ boxShape: chance.pick(['rounded', 'none']) }),
      () => ({ controlPoints: [{ x: chance.next(), y: chance.next() - 0.5 }] }),
      () => ({ coverImage: { largeUrl: 'a.png', width: 50 + chance.below(100), height: 80 } }),
      () => ({ linkedEntities: [link] }),
      () => ({ deleted: true }),
    ])()
  }

  /** With all that hung on it. */
  private bringBack(): void {
    const branch = this.removed.pop()
    if (branch) this.items.add(branch.set({ deleted: false }))
  }

  edit(): void {
    const { chance, given } = this
    if (chance.happens(0.1)) this.bringBack()
    if (this.branches.length < BRANCHES / 2 || chance.happens(0.2)) this.add()
    else chance.pick([...this.branches]).set(this.getChange(), { silent: false })
    if (chance.happens(0.02)) given.engine.mindMap.set('levelWidths', { 1: 'SMALL', '-2': 'LARGE' })
    if (chance.happens(0.02)) given.engine.mindMap.set(chance.pick(MAPS))
  }

  /** Others may look at the tree before it is laid out for the first time; more edits follow. */
  lookAhead(): void {
    expect(this.given.engine.node?.children.length).toBeGreaterThan(0)
    for (let edits = 0; edits < 3; edits += 1) this.edit()
  }

  layOut(): LayoutManager {
    this.given.engine.performLayout()
    return this.given.engine
  }

  layOutAfresh(): unknown {
    const { entityManager, mindMap, selectionHandler, scroller } = this.given.engine
    const engine = new LayoutManager({ entityManager, mindMap, selectionHandler, scroller })
    engine.initialiseModel({ models: [this.given.client.get('idea')] }, null, null)
    engine.performLayout()
    const places = describeMap(engine)
    engine.cleanup()
    return places
  }

  async close(): Promise<void> {
    await this.given.client.written()
  }
}

/** What decides how a node is drawn. */
const describeDrawing = ({ parent, children, _children, ...node }: LayoutNode): unknown[] => [
  ...[node.id, node.depth, node.x, node.y, node.width, node.height, node.labelWidth, node.right],
  ...[node.hasIndicators, node.organic, children.length, _children?.length ?? 0],
  ...[parent?.id, parent?.x, parent?.y, parent?.depth === 0 && parent.width],
]

const describe = (node: LayoutNode): unknown[] => [
  ...describeDrawing(node),
  ...[node.text, node.offsetY, node.lastChild, node.reactions],
]

const describeMap = (engine: LayoutManager): unknown => [
  engine.node && engine.flattenTree(engine.node).map(describe),
  // What is drawn last lies on top.
  getShownNodes(engine).map(({ id }) => id),
  engine.mapBounds,
  [...engine.collapsed].sort(),
]

/** Each drawing of an item, by its id and what the layout calls it. */
type Drawings = Map<string, string>

/** Gives what has changed although the layout didn't say so. */
function findUnannounced(engine: LayoutManager, known: Drawings): string[] {
  const nodes = engine.node ? engine.flattenTree(engine.node) : []
  return nodes.flatMap((node) => {
    const key = `${node.id} ${node.look}`
    const drawing = JSON.stringify([describeDrawing(node), node.model.attributes])
    const before = known.get(key) ?? drawing
    known.set(key, drawing)
    return before === drawing ? [] : [before, drawing]
  })
}

test.each(Array.from({ length: 8 }, (_, index) => index + 1))(
  'after any edits a map looks as if it was laid out afresh (seed %i)',
  async (seed) => {
    jest.spyOn(console, 'warn').mockReturnValue()
    const map = await EditedMap.open(seed)
    const drawings: Drawings = new Map()
    map.lookAhead()
    for (let round = 1; round <= 20; round += 1) {
      const engine = map.layOut()
      expect([round, findUnannounced(engine, drawings)]).toEqual([round, []])
      const places = describeMap(engine)
      expect([round, places]).toEqual([round, map.layOutAfresh()])
      for (let edits = 0; edits <= round % 3; edits += 1) map.edit()
    }
    await map.close()
  },
)
