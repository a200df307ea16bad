import { MapLooks } from '../../../../layout/drawing/MapLooks'
import { findMove } from '../../../../layout/engine/moveBranch'
import type { LayoutNode } from '../../../../layout/engine/types'
import { StyleManager } from '../../../../layout/styles/StyleManager'
import { type Items, startEngine } from '../../../../layout/testing/startEngine'
import { createBlock, createContent } from '../../../../text/richText/draftContent'
import { findGrip } from '../../../../ui/canvas/findGrip'
import { findTouched } from './findTouched'
import { listGrips } from './listGrips'

const write = (text: string, size = 33) => {
  const styles = [{ offset: 0, length: text.length, style: `fontsize-${size}` }]
  return { text, richText: createContent([createBlock(text, styles)]) }
}

const hang = (parentId: string, x: number, y = 0) => ({ parentId, relative: { x, y } })

/** What can be pressed and dragged on a map whose branches people place as they like. */
async function open(items: Items) {
  const relative = { x: 0, y: 0 }
  const idea = { type: 'mainidea', relative, width: 200, height: 100, ...write('Wood') } as const
  const { client, engine } = await startEngine(
    { idea, ...items },
    { themeId: 'freehand', layoutType: 'NONE' },
  )
  const { entityManager, mindMap: paper } = engine
  new StyleManager(entityManager).styleChanged('map', 'freehand', false)
  engine.performLayout()
  await client.written()
  const looks = new MapLooks({ entityManager, paper, getPictureSize: () => null })
  const boxes = listGrips(looks, engine.node ? engine.flattenTree(engine.node) : [], null)
  const look = { activeId: null, isFar: false }
  return {
    press: (x: number, y = 0) => {
      const touched = findTouched({ engine, looks }, { x, y }, [], look)
      return touched && 'node' in touched ? touched.node.id : touched?.id
    },
    drag: (x: number) => findGrip(boxes, { x, y: 0 })?.id,
    drop(id: string, x: number, y: number) {
      const node = engine.lookupNode(null, id) as LayoutNode
      const move = findMove(engine, node, {
        by: { x: x - node.x, y: y - node.y },
        finger: { x, y },
      })
      return move?.kind === 'hang' ? move.on.id : undefined
    },
  }
}

test('where boxes lie on each other, a finger finds the upper one', async () => {
  const box = { boxShape: 'box', width: 130, height: 80, nodeHeight: 'medium-h' } as const
  const { press, drag } = await open({
    oak: { ...hang('idea', 250), ...box, ...write('Oak') },
    ash: { ...hang('oak', 30), ...box, ...write('Ash') },
  })
  expect([0, 230, 270].map((x) => [press(x), drag(x)])).toEqual([
    ['idea', undefined],
    ['oak', 'oak'],
    ['ash', 'ash'],
  ])
})

test('a text that is longer than its line, or very large, can be pressed wherever it is seen', async () => {
  const { press } = await open({
    oak: { ...hang('idea', 300), ...write('Talk to the three customers') },
    ash: { ...hang('idea', -400), ...write('Ash', 96) },
  })
  expect([280, 400, 900].map((x) => press(x, -15))).toEqual(['oak', 'oak', undefined])
  expect(press(-300, -65)).toBe('ash')
})

test('a line far from its ends, and a picture beside it, can be pressed wherever they are seen', async () => {
  const { press } = await open({
    oak: { ...hang('idea', 400), ...write('Oak'), controlPoints: [{ x: 0.5, y: 1 }] },
    ash: { ...hang('idea', -400), ...write('Ash'), coverImage: { largeUrl: 'ash.png' } },
  })
  expect([press(200, 200), press(-360, -170), press(200, -200)]).toEqual(['oak', 'ash', undefined])
})

test('a text that slants is found where its letters are, also where another one slants below', async () => {
  const { press, drop } = await open({
    elm: hang('idea', -300),
    oak: { ...hang('idea', 300, 200), ...write('Oak and elm') },
    ash: { ...hang('idea', 300, 260), ...write('Ash and yew') },
  })
  const places = [
    [213, 112],
    [211, 172],
    [270, 125],
  ] as const
  expect(places.map(([x, y]) => press(x, y))).toEqual(['oak', 'ash', undefined])
  expect(places.map(([x, y]) => drop('elm', x, y))).toEqual(['oak', 'ash', undefined])
})
