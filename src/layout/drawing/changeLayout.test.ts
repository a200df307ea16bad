import { createBlock, createContent } from '../../text/richText/draftContent'
import { getNodes } from '../engine/layoutTree'
import { StyleManager } from '../styles/StyleManager'
import { startEngine } from '../testing/startEngine'
import { changeLayout, changeStyle } from './changeLayout'
import { layOutMap } from './layOutMap'
import { MapLooks } from './MapLooks'

const bent = { controlPoints: [{ x: 0.5, y: 0.3 }] }

const write = (text: string) => ({ text, richText: createContent([createBlock(text, [])]) })

const texts = ['Ash', 'Wood and glue', 'Oak', 'A rather long idea about chairs', 'Elm']

/** New branches, all at about the same place. */
const items = {
  idea: { type: 'mainidea' as const, relative: { x: 500, y: 500 }, ...write('Wood') },
  ...Object.fromEntries(
    texts.map((text, i) => [
      text,
      { parentId: 'idea', relative: { x: 300, y: 10 * i }, ...write(text), ...bent },
    ]),
  ),
}

test.each([
  ['PARTIAL', bent.controlPoints],
  ['FULL', null],
])('branches stay where a layout of type %s has shown them', async (layoutType, controlPoints) => {
  const { client, engine } = await startEngine(items, { themeId: 'organic', layoutType })
  const { entityManager, mindMap: paper } = engine
  const surroundings = { entityManager, getPictureSize: () => null }
  const look = () => {
    layOutMap(engine, new MapLooks({ ...surroundings, paper }), new StyleManager(entityManager))
    return getNodes(engine).map(({ id, x, y }) => [id, Math.round(x), Math.round(y)])
  }
  paper.loaded = true
  const seen = look()
  const first = client.messages.length
  changeLayout(paper, 'NONE', surroundings)
  const sent = client.messages.slice(first)
  expect(sent.map(({ type }) => type)).toEqual(['UPDATE_LAYOUT', 'UPDATE_ENTITY'])
  expect(look()).toEqual(seen)
  expect(client.get('Oak').get('controlPoints')).toEqual(controlPoints)
  await client.written()
})

test('in a free style, a branch that others have moved since the map was shown lies where it hangs now', async () => {
  const elm = { parentId: 'Ash', relative: { x: 300, y: 0 } }
  const oak = { parentId: 'idea', relative: { x: -300, y: 0 } }
  const { client, engine } = await startEngine(
    { ...items, Elm: elm, Oak: oak },
    { themeId: 'box', layoutType: 'FULL' },
  )
  const { entityManager, mindMap: paper } = engine
  paper.loaded = true
  engine.performLayout()
  client.get('Elm').set({ parentId: 'Oak', relative: { x: -300, y: 0 } })
  changeStyle(paper, 'organic', { entityManager, getPictureSize: () => null })
  expect(client.get('Elm').get('relative')).toEqual({ x: -345, y: 0 })
  await client.written()
})

test('in a free style, what is folded away still hangs beside its branch', async () => {
  const elm = { parentId: 'Ash', relative: { x: 300, y: 0 } }
  const { client, engine } = await startEngine(
    { ...items, Elm: elm },
    { themeId: 'box', layoutType: 'FULL' },
  )
  const { entityManager, mindMap: paper } = engine
  paper.loaded = true
  engine.performLayout()
  client.get('Ash').setCollapsed(entityManager, true)
  client.get('Ash').setPosition(entityManager, { x: -300, y: 0 })
  changeStyle(paper, 'organic', { entityManager, getPictureSize: () => null })
  expect(client.get('Elm').get('relative')).toEqual({ x: -300, y: 0 })
  await client.written()
})
